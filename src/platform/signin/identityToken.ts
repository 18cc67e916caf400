/** A field of a JSON Web Token's content. Only the server can judge whether the token is genuine. */
export function readClaim(token: string, name: string): string | undefined {
  const [, payload = ""] = token.split(".");
  try {
    const content = atob(payload.replaceAll("-", "+").replaceAll("_", "/"));
    const value = (JSON.parse(content) as Record<string, unknown>)[name];
    return typeof value === "string" ? value : undefined;
  } catch {
    return undefined;
  }
}
