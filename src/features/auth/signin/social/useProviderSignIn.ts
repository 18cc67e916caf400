import { flash } from "@/core/utils/flash";
import { ServiceOff } from "@/platform/ServiceOff";
import { signin } from "@/platform/signin";
import type { Provider } from "@/platform/signin/types";

import { useSocialSignIn } from "../../queries";
import type { Social } from "../../types";

/** What the sign-in screen gives to the button of each provider. */
export interface ProviderButtonProps {
  login: (token: string) => void;
  toRegister: (social: Social) => void;
}

/**
 * Signs in at a provider and then at our server, or opens the sign-up. The function it returns
 * completes when the provider is done. Only Naver's failures carry a message for the user.
 */
export function useProviderSignIn(provider: Provider, { login, toRegister }: ProviderButtonProps) {
  const socialSignIn = useSocialSignIn();

  return async () => {
    // No mutation: a provider's app may never report back, and the button must work again then.
    const account = await signin[provider]().catch((error: unknown) => {
      if (error instanceof ServiceOff || (provider === "naver" && error instanceof Error))
        flash(error.message);
    });
    if (!account) return;

    const { id, name, email = "", token: sns_token } = account;
    const social = { id, name, email, sns_type: provider, sns_token };
    socialSignIn.mutate(social, {
      onSuccess: (token) => (token ? login(token) : toRegister(social)),
    });
  };
}
