export interface RequestOptions {
  /** Values of the query; those without a value are left out. */
  params?: Record<string, string | number | boolean | null | undefined>;
  /** Replace the client's own headers of the same name. */
  headers?: Record<string, string>;
  signal?: AbortSignal;
}

export interface Response<Body> {
  status: number;
  headers: Headers;
  data: Body;
}

/** What a server says of a failure; nothing at all when there was no answer. */
export interface ErrorBody {
  status?: number;
  statusCode?: number;
  errorCode?: string | null;
  code?: string | number;
  message?: string;
  data?: unknown;
  params?: unknown;
}

/** The part of the app state store that a client needs. */
export interface SessionStore {
  dispatch(action: { type: "auth/LOGOUT_REQUEST" }): unknown;
  getState(): { auth: { token: string } };
}

export interface Settings {
  host: string;
  /** The login that the next request carries; "" for a guest. */
  token: () => string | Promise<string>;
  headers: (token: string) => Record<string, string>;
  /** What a failed call rejects with. */
  rejection: (error: ErrorBody) => unknown;
}

type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

const EXPIRED = "The access token provided has expired.";

/** Carries no message: the user is led to the sign-in, there is nothing to show. */
const expiredRejection = { statusCode: 401, message: undefined, data: null };

/** The way to one server: adds the login to every request and tells failures in the server's own shape. */
class Connection {
  private store?: SessionStore;

  constructor(private readonly settings: Settings) {}

  injectStore(store: SessionStore): void {
    this.store = store;
  }

  protected async send<Body>(
    method: Method,
    path: string,
    content?: unknown,
    options: RequestOptions = {},
  ): Promise<Response<Body>> {
    const { host, headers, rejection } = this.settings;
    const token = await this.settings.token();
    const answer = await exchange(addressOf(host, path, options.params), {
      method,
      ...encode(content, headers(token), options.headers),
      signal: options.signal,
    });
    if (answer?.ok) return { status: answer.status, headers: answer.headers, data: answer.body };

    const error: ErrorBody = isRecord(answer?.body) ? answer.body : {};
    const isExpired = (error.status ?? error.statusCode) === 401 && error.message === EXPIRED;
    if (isExpired) this.endSession(token);
    throw isExpired ? expiredRejection : rejection(error);
  }

  /** A late answer to an earlier login must not end the present one. */
  private endSession(token: string): void {
    if (this.store?.getState().auth.token === token) {
      this.store.dispatch({ type: "auth/LOGOUT_REQUEST" });
    }
  }
}

/** A client whose calls give the whole response. */
export class ResponseClient extends Connection {
  get = <Body>(path: string, options?: RequestOptions) =>
    this.send<Body>("GET", path, undefined, options);
  delete = <Body>(path: string, options?: RequestOptions) =>
    this.send<Body>("DELETE", path, undefined, options);
  post = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    this.send<Body>("POST", path, content, options);
  put = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    this.send<Body>("PUT", path, content, options);
  patch = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    this.send<Body>("PATCH", path, content, options);
}

/** A client whose calls give the body of the response alone. */
export class BodyClient extends Connection {
  get = <Body>(path: string, options?: RequestOptions) =>
    bodyOf(this.send<Body>("GET", path, undefined, options));
  delete = <Body>(path: string, options?: RequestOptions) =>
    bodyOf(this.send<Body>("DELETE", path, undefined, options));
  post = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    bodyOf(this.send<Body>("POST", path, content, options));
  put = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    bodyOf(this.send<Body>("PUT", path, content, options));
  patch = <Body>(path: string, content?: unknown, options?: RequestOptions) =>
    bodyOf(this.send<Body>("PATCH", path, content, options));
}

async function bodyOf<Body>(response: Promise<Response<Body>>): Promise<Body> {
  return (await response).data;
}

function addressOf(host: string, path: string, params: RequestOptions["params"] = {}): string {
  const address = /^https?:\/\//.test(path)
    ? path
    : `${host.replace(/\/+$/, "")}/${path.replace(/^\/+/, "")}`;
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value !== null && value !== undefined) query.append(name, String(value));
  }
  const text = query.toString();
  if (text === "") return address;
  return `${address}${address.includes("?") ? "&" : "?"}${text}`;
}

function encode(content: unknown, common: Record<string, string>, own = {}) {
  const headers = new Headers(common);
  for (const [name, value] of Object.entries<string>(own)) headers.set(name, value);
  if (content === undefined) return { headers };
  if (content instanceof FormData) {
    // Only the sender knows the boundary between the form's parts.
    headers.delete("Content-Type");
    return { headers, body: content };
  }
  headers.set("Content-Type", "application/json");
  return { headers, body: JSON.stringify(content) };
}

/** Gives nothing when no whole answer came. */
async function exchange(address: string, request: RequestInit) {
  try {
    const answer = await fetch(address, request);
    const { ok, status, headers } = answer;
    return { ok, status, headers, body: parse(await answer.text()) };
  } catch {
    return undefined;
  }
}

function parse(text: string) {
  if (text === "") return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}
