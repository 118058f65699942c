/** On phones the faces are built into the application, so a face's name is all that a text needs. */
export const toFontFamily = (face: string) => face
