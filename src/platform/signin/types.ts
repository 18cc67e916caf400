export type Provider = "kakao" | "naver" | "google" | "apple";

/** Who signed in at an outside company. */
export interface SocialAccount {
  /** The account's id there. */
  id: string;
  /** Missing when the user or the company keeps it back. */
  email?: string;
  /** May be empty. */
  name: string;
  /**
   * What proves the sign-in to the server: the identity token of Google and Apple, the access token
   * of Kakao and Naver.
   */
  token: string;
}

/**
 * Each runs the company's own sign-in; null when the user cancels it. Fails with a message for the
 * user, with `ServiceOff` when this build has no settings for the company.
 */
export type Signin = Record<Provider, () => Promise<SocialAccount | null>> & {
  /** Signs out at every company that keeps a login on the phone; never fails. */
  signOut(): Promise<void>;
};

/**
 * What the local server's page `{app host}/signin/{provider}` posts, as JSON text, to the window
 * that opened it. A cancelled sign-in has no account. The server can later tell from the token which
 * account it gave it for.
 */
export interface ProviderAnswer {
  type: "signin";
  provider: Provider;
  account: SocialAccount | null;
}
