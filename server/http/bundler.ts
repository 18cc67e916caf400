/*
 * Relays requests and socket upgrades to another HTTP server and pipes its answers back. Both ways
 * build the outgoing request with the same helper, which keeps method, path and headers but swaps
 * in the bundler's own host. Each side's failure tears down the other, so no half of a connection
 * is left waiting.
 */
import { type IncomingMessage, request as httpRequest, type ServerResponse } from "node:http";
import type { Duplex } from "node:stream";

import type { AppSource } from "./server.ts";

/** Development: the page comes from the bundler, but from our address, so all hosts are one. */
export function forwardTo(bundler: string): AppSource {
  const { host, origin, hostname, port } = new URL(bundler);

  // Origin is replaced only if the browser sent one; the bundler then sees a request that seems to
  // come from its own page.
  const forward = ({ method, url, headers }: IncomingMessage) =>
    httpRequest({
      hostname,
      port,
      method,
      path: url,
      headers: { ...headers, host, ...(headers.origin && { origin }) },
    });

  return {
    serve(request: IncomingMessage, response: ServerResponse): void {
      const forwarded = forward(request);
      forwarded.on("response", (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.on("error", () => response.destroy());
        answer.pipe(response);
      });
      forwarded.on("error", () => {
        // Once the headers are out the status can no longer become 502, so cutting the connection
        // is the only way to show the failure.
        if (response.headersSent) return void response.destroy();
        response.writeHead(502, { "content-type": "text/plain; charset=utf-8" });
        response.end(`The bundler at ${bundler} does not answer yet. Reload in a moment.\n`);
      });
      response.on("close", () => forwarded.destroy());
      request.pipe(forwarded);
    },

    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
      const forwarded = forward(request);
      socket.on("error", () => forwarded.destroy());
      forwarded.on("error", () => socket.destroy());
      // An ordinary response means that the bundler declined the upgrade.
      forwarded.on("response", () => socket.destroy());
      forwarded.on("upgrade", (answer, bundlerSocket, bundlerHead) => {
        // rawHeaders alternates names and values: "Upgrade", "websocket" becomes "Upgrade:
        // websocket" and a line end.
        const lines = answer.rawHeaders.map((text, index) =>
          index % 2 ? `${text}\r\n` : `${text}: `,
        );
        socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join("")}\r\n`);
        // Bytes that either side sent right behind its headers were already read, so they must be
        // passed on before the pipes start.
        socket.write(bundlerHead);
        bundlerSocket.write(head);
        bundlerSocket.on("error", () => socket.destroy());
        socket.on("error", () => bundlerSocket.destroy());
        socket.on("close", () => bundlerSocket.destroy());
        socket.pipe(bundlerSocket).pipe(socket);
      });
      forwarded.end();
    },
  };
}
