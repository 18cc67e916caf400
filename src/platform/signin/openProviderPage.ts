/*
 * Shows a provider's sign-in page in an iframe on a layer and waits for the account it posts back.
 * The promise settles through one function, whether by an answer, the close button or going back,
 * and that function also removes the listener and closes the layer.
 */
import { config } from "@/core/config";

import { button, element, openLayer } from "../layer";
import { readMessage } from "../webpage/types";
import type { Provider, ProviderAnswer, SocialAccount } from "./types";

const styles = `
.signin { background: #fff; }
.signin header { display: flex; justify-content: flex-end; border-bottom: 1px solid #e6ecf2; }
.signin header button { min-height: 48px; padding: 0 20px; }
.signin iframe { flex: 1; border: 0; }
`;

/**
 * `Object` turns null and undefined into an empty object, so text that was not JSON fails the test
 * instead of throwing.
 */
function isAnswer(message: unknown, provider: Provider): message is ProviderAnswer {
  const answer = Object(message) as Partial<ProviderAnswer>;
  return answer.type === "signin" && answer.provider === provider;
}

/** The local server simulates the provider. Only messages from this iframe are accepted. */
export function openProviderPage(provider: Provider): Promise<SocialAccount | null> {
  const page = new URL(`${config.app.host}/signin/${provider}`);
  const frame = Object.assign(element("iframe"), { src: page.href, title: `${provider} 로그인` });

  return new Promise((resolve) => {
    function finish(account: SocialAccount | null) {
      removeEventListener("message", listen);
      layer.close();
      resolve(account);
    }
    function listen({ data, origin, source }: MessageEvent) {
      // Both are needed: another window can share the origin, and the iframe can move on to
      // another origin.
      if (origin !== page.origin || source !== frame.contentWindow) return;
      const message = readMessage(data);
      if (isAnswer(message, provider)) finish(message.account);
    }
    const cancel = () => finish(null);
    addEventListener("message", listen);
    const layer = openLayer({
      className: "signin full",
      label: `${provider} 로그인`,
      styles,
      onBack: cancel,
      content: [element("header", "", button("닫기", "", cancel)), frame],
    });
  });
}
