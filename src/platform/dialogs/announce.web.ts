// A browser reads by itself what appears with the role "alert".
export const announce = (_text: string) => {}
