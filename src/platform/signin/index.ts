import { record, scripted } from "../journey";
import { requireSettings } from "./settings";
import type { Provider, Signin } from "./types";

let isOpen = false;

/** One page at a time: a second press while it loads opens no second page. */
async function openPage(provider: Provider) {
  if (isOpen) return null;
  isOpen = true;
  try {
    const { openProviderPage } = await import("./openProviderPage");
    return await openProviderPage(provider);
  } finally {
    isOpen = false;
  }
}

const through = (provider: Provider) => async () => {
  record("signin", provider);
  requireSettings(provider);
  const script = scripted("signin");
  if (script !== undefined) return script;
  return openPage(provider);
};

export const signin: Signin = {
  kakao: through("kakao"),
  naver: through("naver"),
  google: through("google"),
  apple: through("apple"),
};
