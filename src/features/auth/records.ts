export interface SignInRequest {
  email: string;
  passwd: string;
  /** The push subscription of this phone. */
  token_id: string | null;
  device_type: "ios" | "android";
}

export interface SignInAnswer {
  /** The login token. */
  token: string;
}
