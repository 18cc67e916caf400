import { config } from "@/core/config";
import { readToken } from "@/core/session/token";
import { ServiceOff } from "@/platform/ServiceOff";

import { BodyClient, type ErrorBody, ResponseClient, type SessionStore } from "./connection";

/** The body of an answer of `apiClient`. */
export interface ApiBody<Data, Params = unknown> {
  data: Data;
  params: Params;
}

/** The rejection of `apiClientV2`, unless the server sent `data` for the caller to react to. */
export interface ApiV2Error extends ErrorBody {
  statusCode: number;
  errorCode: string | null;
  message: string;
}

const UNKNOWN_ERROR = "알 수 없는 오류가 발생했습니다.";

const V2_DEFAULTS: ApiV2Error = {
  statusCode: 500,
  errorCode: null,
  message: UNKNOWN_ERROR,
  data: null,
  params: null,
};

/** `wasAnswered` knows it by identity: a refusal with an empty body has the same fields. */
export const V2_NO_ANSWER = Object.freeze({ ...V2_DEFAULTS });

/** The login that `apiClient` carries, from the start of a login until the logout. */
let authorization = "";
let logouts = 0;

/** Sets the token of `apiClient`; "" is a logout. */
export function authorize(token: string): void {
  authorization = token;
  if (token === "") logouts++;
}

/** Returns a check of whether the member has logged out since this call. */
export function watchLogout(): () => boolean {
  const before = logouts;
  return () => logouts !== before;
}

const textOrRecord = ({ message, data, params }: ErrorBody) =>
  data ? { message, data, params } : (message ?? "");

/**
 * The action-style API. Rejects with the message text ("" for a refusal without one), with
 * { message, data, params }, or with undefined when no answer came.
 */
export const apiClient = new BodyClient({
  host: config.api.host,
  token: () => authorization,
  headers: (token): Record<string, string> => (token ? { Authorization: token } : {}),
  rejection: textOrRecord,
  noAnswer: undefined,
});

/** The resource-style API. Rejects with an `ApiV2Error`, or with { message, data, params }. */
export const apiClientV2 = new ResponseClient({
  host: config.apiv2.host,
  token: async () => (await readToken()) ?? "",
  headers: (token) => ({
    Authorization: token && `Bearer ${token}`,
    apikey: config.apikey,
  }),
  rejection(body) {
    const error: ApiV2Error = { ...V2_DEFAULTS, ...body };
    const { message, data, params } = error;
    return data ? { message, data, params } : error;
  },
  noAnswer: V2_NO_ANSWER,
});

/** The lesson server. Rejects like `apiClient`. */
export const LessonApiClient = new BodyClient({
  host: config.lessonApi.host,
  token: async () => (await readToken()) ?? "",
  headers: (token) => ({ Authorization: token && `Bearer ${token}` }),
  rejection: textOrRecord,
  noAnswer: undefined,
});

export const injectStore = (store: SessionStore) => apiClient.injectStore(store);
export const injectStoreV2 = (store: SessionStore) => apiClientV2.injectStore(store);

/** What a failed call says, in one shape for all clients; empty when it says nothing. */
export function failureOf(error: unknown): ErrorBody {
  if (typeof error === "string") return { message: error || UNKNOWN_ERROR };
  if (error instanceof ServiceOff) return { message: error.message };
  if (typeof error === "object" && error !== null && !(error instanceof Error)) return error;
  return { message: UNKNOWN_ERROR };
}

/** The text to show for a failed call; none when there is nothing to tell, as after an expired login. */
export function messageOf(error: unknown): string | undefined {
  const { message, data } = failureOf(error);
  return message ?? (data ? UNKNOWN_ERROR : undefined);
}

/** Whether the server refused the call. If not, a write may or may not have been carried out. */
export function wasAnswered(error: unknown): boolean {
  return error !== undefined && error !== V2_NO_ANSWER && !(error instanceof Error);
}
