import type { IncomingMessage } from "node:http";

import { refuse } from "../refusal.ts";

/** The body of a request, of so many bytes at most; {} when there is none. */
export async function readJson(request: IncomingMessage, longest: number): Promise<unknown> {
  const pieces: Buffer[] = [];
  let length = 0;
  for await (const piece of request as AsyncIterable<Buffer>) {
    length += piece.length;
    if (length <= longest) pieces.push(piece);
  }
  if (length > longest) refuse("보내는 내용이 너무 큽니다.", { status: 413 });
  return length ? JSON.parse(Buffer.concat(pieces).toString()) : {};
}
