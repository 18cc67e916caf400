/*
 * Signs in on the web: a press is recorded, the settings are checked, and a scripted answer, if
 * there is one, takes the place of the provider's page. All four providers share one flag, so an
 * open page of one also blocks the others.
 */
import { record, scripted } from "../journey";
import { ServiceOff } from "../ServiceOff";
import { requireSettings } from "./settings";
import type { Provider, Signin } from "./types";

let isOpen = false;

/** One page at a time: a second press while it loads opens no second page. */
async function openPage(provider: Provider) {
  if (isOpen) return null;
  isOpen = true;
  try {
    const { openProviderPage } = await import("./openProviderPage").catch(() => {
      throw new ServiceOff(provider, "연결 상태를 확인하고 다시 시도해주세요.");
    });
    return await openProviderPage(provider);
  } finally {
    // Also runs after a failed load or page; otherwise every later press would return null.
    isOpen = false;
  }
}

const signInWith = (provider: Provider) => async () => {
  record("signin", provider);
  requireSettings(provider);
  const script = scripted("signin");
  if (script !== undefined) return script;
  return openPage(provider);
};

export const signin: Signin = {
  kakao: signInWith("kakao"),
  naver: signInWith("naver"),
  google: signInWith("google"),
  apple: signInWith("apple"),
  signOut: async () => record("signin", "signOut"),
};
