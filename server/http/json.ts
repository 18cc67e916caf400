import type { IncomingMessage } from "node:http";

import { refuse } from "../refusal.ts";

/** The body of a request, of so many bytes at most; {} when there is none. */
export async function readJson(request: IncomingMessage, maxBytes: number): Promise<unknown> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    if (length <= maxBytes) chunks.push(chunk);
  }
  if (length > maxBytes) refuse("보내는 내용이 너무 큽니다.", { status: 413 });
  return length ? JSON.parse(Buffer.concat(chunks).toString()) : {};
}
