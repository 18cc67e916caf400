/*
 * Takes a matched request through to its result and gives failures the form that each host sends.
 * `answer` checks the key, then the login, then the body, and only then runs the route, so a
 * request refused by these checks never reaches the route's code. Failures are thrown; `asRefusal`
 * makes any of them a `Refusal`, and `sendRefusal` writes it in the host's shape.
 */
import type { IncomingMessage, ServerResponse } from "node:http";

import { z } from "zod";

import { memberOf } from "../auth/sessions.ts";
import { forbid, Refusal, refuse, refuseGuest, type RefusalDetails } from "../refusal.ts";
import type { DataRoute, Host } from "../routes.ts";
import { transaction } from "../store.ts";
import { readJson } from "./json.ts";
import type { Match } from "./paths.ts";
import { readForm } from "./pictures.ts";
import { unknownField } from "./unknownFields.ts";

const expiredMessage = "The access token provided has expired.";
const apiKey = process.env.API_KEY || "local";
const maxBodyBytes = 1024 * 1024;

export function requireApiKey(request: IncomingMessage): void {
  if (request.headers.apikey !== apiKey) forbid("올바른 앱에서 요청해주세요.");
}

/** Answers a request to one of the data hosts; a strict server refuses fields that it does not know. */
export async function answer(
  { route, params }: Match<DataRoute>,
  request: IncomingMessage,
  rawQuery: string,
  isStrict: boolean,
): Promise<unknown> {
  const { contract } = route;
  if (route.host === "apiv2" && !contract.withoutKey) requireApiKey(request);

  // With `anyToken` the header is not even read, so an expired login cannot block the route, and
  // `member` stays undefined.
  const member = contract.anyToken ? undefined : authenticate(request.headers.authorization);
  if (!member && !contract.guest && !contract.anyToken && route.host !== "test") refuseGuest();

  const { fields, pictures } = contract.pictures
    ? await readForm(request, contract.pictures)
    : { fields: contract.body ? await readJson(request, maxBodyBytes) : undefined, pictures: [] };

  const input = {
    params,
    query: contract.query?.parse(Object.fromEntries(new URLSearchParams(rawQuery))),
    rawQuery,
    origin: `http://${request.headers.host}`,
    body: contract.body?.parse(fields),
    member,
    pictures,
  };
  // Looks at the raw `fields`, because a zod object drops unknown keys by default when it parses.
  const unknown = isStrict && contract.body && unknownField(contract.body, fields);
  if (unknown) refuse(`This request has no field "${unknown}".`);

  // The body was awaited before this point; the transaction itself runs without a pause.
  const result = transaction(() => route.answer(input));
  // Thrown, a refusal undoes what was written; returned, it leaves it.
  if (result instanceof Refusal) throw result;
  // `JSON.stringify(undefined)` gives no text at all, so an empty object stands for "nothing to
  // say".
  return result === undefined ? {} : result;
}

/** `api` sends the bare token, `apiv2` puts "Bearer " before it. A guest has no token. */
function authenticate(header = "") {
  // "Bearer abc" and "abc" both give "abc"; "Bearer" alone gives "" and counts as a guest.
  const token = header.replace(/^Bearer\b/, "").trim();
  if (!token) return undefined;
  return memberOf(token) ?? refuse(expiredMessage, { status: 401 });
}

/** Turns whatever went wrong into a refusal that a user can read. The rest is for the log. */
export function asRefusal(error: unknown, what: string): Refusal {
  if (error instanceof Refusal) return error;
  if (error instanceof z.ZodError) {
    // Only the first issue reaches the user; its path goes to the log.
    const { message = "", path = [] } = error.issues[0] ?? {};
    console.warn(`${what}: "${path.join(".")}" was refused: ${message}`);
    return new Refusal(message);
  }
  // `JSON.parse` throws this for a broken body, which is the sender's mistake and no 500.
  if (error instanceof SyntaxError) return new Refusal("요청을 읽을 수 없습니다.");
  console.error(what, error);
  return new Refusal("오류가 발생했습니다. 잠시 후 다시 시도해주세요.", { status: 500 });
}

export function send(response: ServerResponse, status: number, body: unknown): void {
  // The client may have gone, or an answer may already be complete; writing a head then could
  // throw.
  if (response.writableEnded || response.destroyed) return;
  response.writeHead(status, { "content-type": "application/json; charset=utf-8" });
  response.end(JSON.stringify(body));
}

export function sendRefusal(response: ServerResponse, host: Host, refusal: Refusal): void {
  const { status = 400 } = refusal.details;
  // `status` comes after the spread so that the default of 400 reaches the body too.
  send(response, status, refusalBodies[host](refusal.message, { ...refusal.details, status }));
}

type RefusalBody = (message: string, details: RefusalDetails) => unknown;

const plain: RefusalBody = (message, { status, data, params }) => ({
  status,
  message,
  data,
  params,
});

/** Each host's error body. */
const refusalBodies: Record<Host, RefusalBody> = {
  api: plain,
  lesson: plain,
  ranking: plain,
  test: plain,
  // `errorCode` appears only for a code that is text; `code` passes on any kind.
  apiv2: (message, { status, code, data, params }) => ({
    statusCode: status,
    errorCode: typeof code === "string" ? code : undefined,
    code,
    message,
    data,
    params,
  }),
};
