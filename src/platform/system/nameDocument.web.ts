export const nameDocument = (title: string) => {
  document.title = title
}
