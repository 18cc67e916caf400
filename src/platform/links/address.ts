/**
 * The link that a page address stands for: `?link=` carries any link as it is, a path of the web
 * site is that page's link, and the bare address is none.
 */
export function linkOfAddress(address: string, webHost: string): string | null {
  const { pathname, search, searchParams } = new URL(address);
  const link = searchParams.get("link");
  if (link) return link;
  return pathname === "/" ? null : `https://${webHost}${pathname}${search}`;
}

type Way = "app" | "tab" | "page" | "none";

/** How a browser opens an address; one that would run in the app's own page is never opened. */
export function wayToOpen(url: string, ownSchemes: readonly string[]): Way {
  if (!URL.canParse(url)) return "none";
  const scheme = new URL(url).protocol.slice(0, -1);
  if (ownSchemes.includes(scheme)) return "app";
  if (scheme === "http" || scheme === "https") return "tab";
  return scheme === "tel" || scheme === "mailto" ? "page" : "none";
}
