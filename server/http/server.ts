import { once } from "node:events";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { Duplex } from "node:stream";

import { WebSocketServer } from "ws";

import { Refusal } from "../refusal.ts";
import { type Host, routes, sockets, upgrades } from "../routes.ts";
import { applyFault } from "../testing/faults.ts";
import { answer, asRefusal, send, sendRefusal } from "./answer.ts";

/** Serves all paths that are no route of ours: the built app, or the bundler that builds it. */
export interface AppSource {
  serve(request: IncomingMessage, response: ServerResponse): void | Promise<void>;
  upgrade?(request: IncomingMessage, socket: Duplex, head: Buffer): void;
}

interface Options {
  app?: AppSource;
  /** Lets tests delay and fail requests, and refuses what they misspell. */
  test: boolean;
}

const hosts: Host[] = ["api", "apiv2", "lesson", "ranking", "test"];

/** Pages of any origin may ask: a browser never adds the login by itself, as it would a cookie. */
const corsHeaders = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers": "authorization, apikey, content-type",
  "access-control-allow-methods": "GET, POST, PUT, PATCH, DELETE",
  "access-control-max-age": "86400",
};

/** In bytes; a socket that sends a longer message is closed. */
export const maxSocketMessage = 256 * 1024;

export function createTovrinServer({ app, test }: Options) {
  const server = createServer((request, response) => void handle(request, response));
  const webSockets = new WebSocketServer({ noServer: true, maxPayload: maxSocketMessage });
  const upgraded = new Set<Duplex>();

  async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { pathname, search, searchParams } = addressOf(request);
    const { method = "GET" } = request;
    const host = hosts.find((name) => pathname.startsWith(`/${name}/`));
    const what = `${method} ${pathname}`;
    try {
      const match = routes.find(method, pathname);
      if (!host && !match && app) return await app.serve(request, response);

      for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value);
      if (method === "OPTIONS") return void response.writeHead(204).end();
      if (!match) throw noSuchRoute(what);

      if (test) await applyFault(pathname);
      const { route } = match;
      if (route.host === "web")
        return await route.serve({ ...match, query: searchParams, request, response });
      send(response, 200, await answer({ ...match, route }, request, search.slice(1), test));
    } catch (error) {
      const isTooLate = response.headersSent || request.socket.destroyed;
      if (isTooLate) return void response.destroy();
      sendRefusal(response, host ?? "api", asRefusal(error, what));
    } finally {
      // What is left of a refused body: unread, it would hold up the connection.
      request.resume();
    }
  }

  server.on("upgrade", (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    upgraded.add(socket);
    socket.on("close", () => upgraded.delete(socket));
    socket.on("error", () => socket.destroy());

    const { pathname } = addressOf(request);
    const onOpen = sockets.get(pathname);
    const onUpgrade = upgrades.get(pathname);
    if (onUpgrade) onUpgrade(request, socket, head);
    else if (onOpen) {
      webSockets.handleUpgrade(request, socket, head, (webSocket) => {
        webSocket.on("error", () => webSocket.terminate());
        onOpen(webSocket, request);
      });
    } else if (app?.upgrade) app.upgrade(request, socket, head);
    else socket.destroy();
  });

  async function close(): Promise<void> {
    const closed = once(server, "close");
    server.close();
    server.closeAllConnections();
    // `closeAllConnections` leaves upgraded sockets open, and the server would wait for them.
    for (const socket of upgraded) socket.destroy();
    await closed;
  }

  return { server, close };
}

const addressOf = (request: IncomingMessage) =>
  new URL(`http://server${(request.url ?? "").replace(/^\/*/, "/")}`);

function noSuchRoute(what: string): Refusal {
  console.warn(`${what} has no route. A feature states its routes in server/<feature>/routes.ts.`);
  return new Refusal("요청한 기능을 찾을 수 없습니다.", { status: 404, code: "NOT_FOUND" });
}
