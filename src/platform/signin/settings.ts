/*
 * Decides once, when the module loads, which providers can be used, and turns a missing one into
 * an error.
 */
import Constants from "expo-constants";
import { Platform } from "react-native";

import { config } from "@/core/config";

import { ServiceOff } from "../ServiceOff";
import type { Provider } from "./types";

const { kakao, naver, google } = config.services;

/** Whether this build has all settings for a sign-in provider. */
export const isOn: Record<Provider, boolean> = {
  kakao: kakao.nativeKey !== "",
  naver: config.app.name !== "" && naver.clientId !== "" && naver.secretKey !== "",
  google: google.webClientId !== "" && (Platform.OS !== "ios" || google.iosClientId !== ""),
  apple: Platform.OS === "web" || Constants.expoConfig?.extra?.hasAppleSignIn === true,
};

/**
 * With a web client id but no iOS one, "google" throws on iOS and passes on Android.
 */
export function requireSettings(provider: Provider): void {
  if (!isOn[provider]) throw new ServiceOff(provider, "설정 정보가 없습니다.");
}
