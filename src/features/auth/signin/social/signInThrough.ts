import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";
import { ServiceOff } from "@/platform/ServiceOff";
import { signin } from "@/platform/signin";
import type { Provider, SocialAccount } from "@/platform/signin/types";

import { signInSocially } from "../../queries";
import type { Social } from "../../types";

/** What the sign-in screen offers to each button of a company. */
export interface SocialButtonProps {
  login: (token: string) => void;
  toRegister: (social: Social) => void;
}

interface Attempt extends SocialButtonProps {
  /** The company's own sign-in has failed; most failures say nothing to the user. */
  onFailure?: (error: Error) => void;
  /** The company's part is over, well or badly: only our server is waited for. */
  onAsked?: () => void;
}

/** Signs in through a company: its sign-in first, then ours, or else sign-up. */
export async function signInThrough(provider: Provider, attempt: Attempt): Promise<void> {
  const { login, toRegister, onFailure, onAsked } = attempt;
  const account = await signin[provider]().catch((error: unknown) => {
    if (error instanceof ServiceOff) flash(error.message);
    else if (error instanceof Error) onFailure?.(error);
    return null;
  });
  if (!account) return onAsked?.();

  try {
    const answer = signInSocially(account, provider);
    onAsked?.();
    const token = await answer;
    if (token) login(token);
    else toRegister(socialOf(account, provider));
  } catch (error) {
    flash(messageOf(error));
  }
}

const socialOf = ({ id, name, email = "", token }: SocialAccount, provider: Provider): Social => ({
  id,
  name,
  email,
  sns_type: provider,
  sns_token: token,
});
