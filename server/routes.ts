import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";

import type { WebSocket } from "ws";
import type { z } from "zod";

import type { Member } from "./auth/members.ts";
import { PathTable } from "./http/paths.ts";
import type { Picture } from "./http/pictures.ts";

/**
 * What the server answers, as contracts that a feature's `routes.ts` states one after another:
 *
 *     const search = z.object({ keyword: typed(20) } satisfies Fields<KeywordSearch>);
 *     api("club/search", { guest: true, body: search }, ({ body }) => …);
 *     apiv2.get("clubs/:clubId/posts", { query: z.object({ page }) }, ({ params, member }) => …);
 *
 * An answer function is one synchronous transaction. What it returns is the body of the answer, and
 * its return type is the app's wire type; `refuse` undoes what it wrote. `member` is always the one who
 * is signed in.
 */
export interface Contract<Body extends z.ZodType, Query extends z.ZodType, Guest extends boolean> {
  body?: Body;
  query?: Query;
  /** Answers those who are not signed in, too. */
  guest?: Guest;
  /** Answers whatever login comes along, even an expired one; nobody counts as signed in. */
  anyToken?: boolean;
  /** Asked by outside companies, which do not have the app's key. */
  withoutKey?: boolean;
  /** The request is a form with up to so many pictures, each already known to be one. */
  pictures?: number;
}

type Name<Path extends string> = Path extends `${string}:${infer Start}`
  ? Start extends `${infer First}/${infer Rest}`
    ? First | Name<Rest>
    : Start
  : never;

/** Parts of a path named `id` or `…Id` are numbers; a path with anything else there is unknown. */
export type Params<Path extends string> = {
  [Key in Name<Path>]: Key extends "id" | `${string}Id` ? number : string;
};

export interface RouteInput<Path extends string, Body, Query, Guest extends boolean> {
  params: Params<Path>;
  body: Body;
  query: Query;
  /** The query as it was sent, without "?": what a signature covers. */
  rawQuery: string;
  /** The server's address as the asker knows it, for answers that carry full addresses. */
  origin: string;
  member: Guest extends true ? Member | undefined : Member;
  pictures: Picture[];
}

type Answer<
  Path extends string,
  Body extends z.ZodType,
  Query extends z.ZodType,
  Guest extends boolean,
> = (input: RouteInput<Path, z.output<Body>, z.output<Query>, Guest>) => unknown;

export type Host = "api" | "apiv2" | "lesson" | "ranking" | "test";

export interface DataRoute {
  host: Host;
  contract: Contract<z.ZodType, z.ZodType, boolean>;
  answer(input: RouteInput<string, unknown, unknown, boolean>): unknown;
}

/** A page, a picture or a stream: it writes its answer itself, and may take its time. */
interface WebRoute {
  host: "web";
  serve(input: WebRequest<string>): void | Promise<void>;
}

export interface WebRequest<Path extends string> {
  params: Params<Path>;
  /** What follows a path that ends in "*". */
  rest: string;
  query: URLSearchParams;
  request: IncomingMessage;
  response: ServerResponse;
}

type SocketAnswer = (socket: WebSocket, request: IncomingMessage) => void;
type UpgradeHandler = (request: IncomingMessage, socket: Duplex, head: Buffer) => void;

export const routes = new PathTable<DataRoute | WebRoute>();
export const sockets = new Map<string, SocketAnswer>();
export const upgrades = new Map<string, UpgradeHandler>();

const testControls: Parameters<typeof routes.add>[] = [];

/** Routes under "test/" are held back: without --test no spelling of a path may reach them. */
function addRoute(method: string, path: string, route: DataRoute | WebRoute): void {
  if (path.startsWith("test/")) testControls.push([method, path, route]);
  else routes.add(method, path, route);
}

export function registerTestControls(): void {
  for (const control of testControls.splice(0)) routes.add(...control);
}

function verb(host: Host, method: string) {
  return <
    Path extends string,
    Body extends z.ZodType,
    Query extends z.ZodType,
    Guest extends boolean = false,
  >(
    path: Path,
    contract: Contract<Body, Query, Guest>,
    answer: Answer<Path, Body, Query, Guest>,
  ): void => addRoute(method, `${host}/${path}`, { host, contract, answer });
}

const verbs = (host: Host) => ({
  get: verb(host, "GET"),
  post: verb(host, "POST"),
  put: verb(host, "PUT"),
  patch: verb(host, "PATCH"),
  delete: verb(host, "DELETE"),
});

/** Actions, always by POST. */
export const api = verb("api", "POST");
export const ranking = verb("ranking", "POST");

/** Resources. */
export const apiv2 = verbs("apiv2");
export const lesson = verbs("lesson");

/** Controls for tests: answered only when the server is started with --test. */
export const test = verb("test", "POST");

/** Everything outside the data hosts, by its full path; "images/*" takes all that lies below. */
export const web = {
  get: <Path extends string>(
    path: Path,
    serve: (input: WebRequest<Path>) => void | Promise<void>,
  ) => addRoute("GET", path, { host: "web", serve }),
  post: <Path extends string>(
    path: Path,
    serve: (input: WebRequest<Path>) => void | Promise<void>,
  ) => addRoute("POST", path, { host: "web", serve }),
  socket: (path: string, answer: SocketAnswer) => void sockets.set(path, answer),
  /** For a library that makes the WebSocket handshake itself. */
  upgrade: (path: string, handler: UpgradeHandler) => void upgrades.set(path, handler),
};
