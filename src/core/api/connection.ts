interface RequestOptions {
  /** Values of the query; those without a value are left out. */
  params?: Record<string, string | number | boolean | null | undefined>;
  /** Replace the client's own headers of the same name. */
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /**
   * For what is sent until it is accepted or refused: a fault of the server or an unknown login decides
   * nothing, so it counts as no answer.
   */
  untilDecided?: boolean;
}

interface Response<Body> {
  status: number;
  headers: Headers;
  data: Body;
}

/** The body of a failed response. */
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
  /** What a call rejects with when the server refused it. */
  rejection: (error: ErrorBody) => unknown;
  /** What a call rejects with when no answer came. */
  noAnswer: unknown;
}

type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

const TIMEOUT_MS = 20_000;
const UPLOAD_TIMEOUT_MS = 120_000;

/** Statuses with which a proxy reports that the server behind it did not answer. */
const PROXY_STATUSES = [502, 503, 504];

/** Below 500, these too say nothing about what was asked: no login, a timeout, too many requests. */
const UNDECIDED_STATUSES = [401, 408, 429];

const EXPIRED = "The access token provided has expired.";

/** Carries no message: the user is led to the sign-in, there is nothing to show. */
const expiredRejection = { statusCode: 401, message: undefined, data: null };

/** By rejection: the body may name no status, or a default one. A text carries none. */
const statuses = new WeakMap<object, number>();

/** The HTTP status of the answer that a call rejected with, where it is known. */
export const httpStatusOf = (error: unknown): number | undefined =>
  typeof error === "object" && error !== null ? statuses.get(error) : undefined;

/** The HTTP client of one host: adds the token to every request and turns failures into rejections. */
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
    const { host, headers, rejection, noAnswer } = this.settings;
    const token = await this.settings.token();
    const answer = await fetchWithTimeout(addressOf(host, path, options.params), {
      method,
      ...encodeBody(content, headers(token), options.headers),
      signal: options.signal,
    });
    if (answer?.ok) return { status: answer.status, headers: answer.headers, data: answer.body };

    if (!answer || (PROXY_STATUSES.includes(answer.status) && !isRecord(answer.body))) {
      throw noAnswer;
    }

    const error = errorBodyOf(answer.body);
    const isExpired = (error.status ?? error.statusCode) === 401 && error.message === EXPIRED;
    if (isExpired) this.endSession(token);
    const isUndecided =
      isExpired || answer.status >= 500 || UNDECIDED_STATUSES.includes(answer.status);
    if (options.untilDecided && isUndecided) throw noAnswer;
    const reason = isExpired ? expiredRejection : rejection(error);
    if (typeof reason === "object" && reason !== null) statuses.set(reason, answer.status);
    throw reason;
  }

  /** A late answer to an earlier login must not end the present one. */
  private endSession(token: string): void {
    if (this.store?.getState().auth.token === token) {
      this.store.dispatch({ type: "auth/LOGOUT_REQUEST" });
    }
  }
}

/** What a call sends: its type is written at the call, `post<Answer, Sent>(…)`, or it sends nothing. */
type Content<Sent> = NoInfer<Sent>;

/** A client whose calls give the whole response. */
export class ResponseClient extends Connection {
  get = <Body>(path: string, options?: RequestOptions) =>
    this.send<Body>("GET", path, undefined, options);
  delete = <Body>(path: string, options?: RequestOptions) =>
    this.send<Body>("DELETE", path, undefined, options);
  post = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
    this.send<Body>("POST", path, content, options);
  put = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
    this.send<Body>("PUT", path, content, options);
  patch = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
    this.send<Body>("PATCH", path, content, options);
}

/** A client whose calls give the body of the response alone. */
export class BodyClient extends Connection {
  get = <Body>(path: string, options?: RequestOptions) =>
    bodyOf(this.send<Body>("GET", path, undefined, options));
  delete = <Body>(path: string, options?: RequestOptions) =>
    bodyOf(this.send<Body>("DELETE", path, undefined, options));
  post = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
    bodyOf(this.send<Body>("POST", path, content, options));
  put = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
    bodyOf(this.send<Body>("PUT", path, content, options));
  patch = <Body, Sent = never>(path: string, content?: Content<Sent>, options?: RequestOptions) =>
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

function encodeBody(content: unknown, common: Record<string, string>, own = {}) {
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

/** Returns undefined when no complete response came in time. */
async function fetchWithTimeout(address: string, { signal, ...request }: RequestInit) {
  // By hand, as phones have no `AbortSignal.any`.
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(
    abort,
    request.body instanceof FormData ? UPLOAD_TIMEOUT_MS : TIMEOUT_MS,
  );
  signal?.addEventListener("abort", abort);
  if (signal?.aborted) abort();
  try {
    const answer = await fetch(address, { ...request, signal: controller.signal });
    const { ok, status, headers } = answer;
    return { ok, status, headers, body: parseBody(await answer.text()) };
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener("abort", abort);
  }
}

/** Drops a `message` that cannot be shown, so that the default text takes its place. */
function errorBodyOf(body: unknown): ErrorBody {
  if (!isRecord(body)) return {};
  const { message, ...fields } = body;
  return typeof message === "string" && message !== "" ? body : fields;
}

function parseBody(text: string) {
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
