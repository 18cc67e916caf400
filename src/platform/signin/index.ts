import { record, scripted } from "../bench";
import { requireSettings } from "./settings";
import type { Provider, Signin } from "./types";

const through = (provider: Provider) => async () => {
  record("signin", provider);
  requireSettings(provider);
  const script = scripted("signin");
  if (script !== undefined) return script;
  const { openProviderPage } = await import("./openProviderPage");
  return openProviderPage(provider);
};

export const signin: Signin = {
  kakao: through("kakao"),
  naver: through("naver"),
  google: through("google"),
  apple: through("apple"),
};
