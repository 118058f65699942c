export const TOWNS: [name: string, latitude: number, longitude: number][] = [
  ['Praha', 50.0755, 14.4378],
  ['Brno', 49.1951, 16.6068],
  ['Ostrava', 49.8209, 18.2625],
  ['Plzeň', 49.7475, 13.3776],
  ['Liberec', 50.767, 15.0562],
  ['Olomouc', 49.5938, 17.2509],
  ['České Budějovice', 48.9745, 14.4743],
  ['Hradec Králové', 50.2092, 15.8328],
  ['Ústí nad Labem', 50.6607, 14.0323],
  ['Zlín', 49.2265, 17.6707],
  ['Jihlava', 49.3961, 15.5912],
  ['Karlovy Vary', 50.2327, 12.8712],
]

export const getNearestTown = (point: { latitude: number; longitude: number }) => {
  const distances = TOWNS.map(([, latitude, longitude]) =>
    Math.hypot(point.latitude - latitude, point.longitude - longitude),
  )
  return TOWNS[distances.indexOf(Math.min(...distances))]?.[0]
}
