/** The address of a tapped notification: the service may hand it over as a list of one, with "&" escaped. */
export function addressOf(customUrl: unknown): string {
  return String(customUrl).replaceAll("\\u0026", "&").replace('["', "").replace('"]', "");
}
