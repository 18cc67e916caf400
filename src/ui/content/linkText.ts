/** A web address in a plain text, and its scheme when it has one. */
export const LINK_PATTERN =
  /((http:\/\/|https:\/\/)?(?:[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?\.)+[a-z0-9][a-z0-9-]{0,61}[a-zA-Z0-9_\-?&=/]+)/g;

interface TextPiece {
  text: string;
  /** Where a press leads, when the piece is a link. */
  address?: string;
}

/** Cuts a text into its links and what stands between them. */
export function splitLinks(value: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const match of value.matchAll(LINK_PATTERN)) {
    const [text, , scheme] = match;
    if (match.index > end) pieces.push({ text: value.slice(end, match.index) });
    pieces.push({ text, address: scheme ? text : `http://${text}` });
    end = match.index + text.length;
  }
  if (end < value.length) pieces.push({ text: value.slice(end) });
  return pieces;
}
