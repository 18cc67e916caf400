/*
 * Signs the user in through the SDKs of Kakao, Naver, Google and Apple and brings their differing
 * results into one account shape. Each sign-in checks its settings first, so a provider without
 * them fails before its SDK is touched. Kakao, Naver and Google must then be started before the
 * login call, and signing out repeats that start because it may run without a sign-in before it.
 */
import { GoogleSignin } from "@react-native-google-signin/google-signin";
import NaverLogin from "@react-native-seoul/naver-login";
import * as Apple from "expo-apple-authentication";

import { config } from "@/core/config";

import { startKakao } from "../kakao";
import { readClaim } from "./identityToken";
import { isOn, requireSettings } from "./settings";
import type { Signin } from "./types";

const { naver, google } = config.services;

function startNaver() {
  NaverLogin.initialize({
    appName: config.app.name,
    consumerKey: naver.clientId,
    consumerSecret: naver.secretKey,
    serviceUrlSchemeIOS: "tovrin",
  });
}

function startGoogle() {
  GoogleSignin.configure({
    webClientId: google.webClientId,
    iosClientId: google.iosClientId,
    offlineAccess: false,
    forceCodeForRefreshToken: false,
  });
}

/** Apple keeps no login for an app. */
const signOuts = {
  async kakao() {
    await startKakao();
    await (await import("@react-native-kakao/user")).logout();
  },
  async naver() {
    startNaver();
    await NaverLogin.logout();
  },
  async google() {
    startGoogle();
    await GoogleSignin.signOut();
  },
};

export const signin: Signin = {
  async kakao() {
    requireSettings("kakao");
    await startKakao();
    const { login, me } = await import("@react-native-kakao/user");
    const { accessToken } = await login();
    const { id, email, nickname } = await me();
    return { id: String(id), email: email || undefined, name: nickname ?? "", token: accessToken };
  },

  async naver() {
    requireSettings("naver");
    startNaver();
    const { successResponse, failureResponse } = await NaverLogin.login();
    // A cancelled login comes back as a failure response, so it has to be told apart before a
    // missing success response is thrown as an error.
    if (failureResponse?.isCancel) return null;
    if (!successResponse) throw new Error(failureResponse?.message);

    const token = successResponse.accessToken;
    // A failed profile request becomes undefined and ends in the same error as a profile without
    // an id, since no account can be built from either.
    const profile = await NaverLogin.getProfile(token).catch(() => undefined);
    if (!profile?.response?.id) throw new Error("프로필을 불러올 수 없습니다.");
    const { id, email, name } = profile.response;
    return { id, email, name, token };
  },

  async google() {
    requireSettings("google");
    startGoogle();
    await GoogleSignin.hasPlayServices();
    const { data } = await GoogleSignin.signIn();
    if (!data) return null;
    const { id, email, familyName, name } = data.user;
    // `||` passes over empty texts as well as null: without a family name the full name is used,
    // and without both the name is "".
    return { id, email, name: familyName || name || "", token: data.idToken ?? "" };
  },

  async apple() {
    requireSettings("apple");
    const { FULL_NAME, EMAIL } = Apple.AppleAuthenticationScope;
    try {
      const answer = await Apple.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
      const token = answer.identityToken ?? "";
      const { familyName, givenName } = answer.fullName ?? {};
      // Family name first and no space, as Korean names are written: "김" and "민지" give "김민지".
      // Apple sends the name only when the user first authorizes the app, so it is empty later.
      const name = (familyName ?? "") + (givenName ?? "");
      return { id: answer.user, email: readClaim(token, "email"), name, token };
    } catch (error) {
      if (error instanceof Error && "code" in error && error.code === "ERR_REQUEST_CANCELED") {
        return null;
      }
      throw error;
    }
  },

  async signOut() {
    const providers = (["kakao", "naver", "google"] as const).filter((name) => isOn[name]);
    // One failing logout neither stops the others nor rejects the whole. Providers without
    // settings are left out, so their SDKs are never started.
    await Promise.allSettled(providers.map((name) => signOuts[name]()));
  },
};
