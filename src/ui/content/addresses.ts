const LINK_SCHEMES = /^(https?|mailto|tel|tovrin):/i;
const PICTURE_DATA = /^data:image\/(png|jpe?g|gif|webp);base64,/i;
const SCHEME = /^[a-z][a-z0-9+.-]*:/i;
const HOST = /^([a-z0-9-]+\.)+[a-z]{2,}([/?]|$)/i;

// Browsers skip control characters inside a scheme, so they must not hide one from these rules.
const clean = (address = "") => address.replace(/[\u0000-\u001f\u007f]/g, "").trim();

/** Where an anchor of a body may lead, or nothing. */
export function linkAddress(href?: string): string | undefined {
  const address = clean(href);
  if (LINK_SCHEMES.test(address)) return address;
  if (address.startsWith("//")) return `https:${address}`;
  return HOST.test(address) ? `http://${address}` : undefined;
}

/** A picture's web address, its path on the image host or its own data; nothing for any other. */
export function pictureAddress(src?: string): string | undefined {
  const address = clean(src);
  if (address.startsWith("//")) return `https:${address}`;
  if (/^https?:/i.test(address) || PICTURE_DATA.test(address)) return address;
  return address === "" || SCHEME.test(address) ? undefined : address;
}
