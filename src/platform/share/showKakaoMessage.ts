/*
 * Shows a Kakao message in a layer, with its picture, texts and buttons. A press on a button
 * closes the layer and opens the address that appLink builds from the button's link. Texts go in
 * through element and button, and the layer also closes by the cross or by going back.
 */
import { config } from "@/core/config";

import { button, element, openLayer } from "../layer";
import { links } from "../links";
import type { KakaoLink, KakaoMessage } from "./types";

const styles = `
.kakao { width: 300px; border-radius: 20px; background: #bacee0; overflow: hidden; }
.kakao::backdrop { background: rgba(0, 0, 0, 0.5); }
.kakao header { display: flex; align-items: center; justify-content: space-between; padding: 8px 6px 0 20px; font-weight: 600; }
.kakao header button { width: 44px; height: 44px; font-size: 22px; }
.kakao article { margin: 8px 20px 24px; border-radius: 14px; overflow: hidden; background: #fff; }
.kakao img { display: block; width: 100%; max-height: 260px; object-fit: cover; background: #e6ecf2; }
.kakao section { padding: 12px 14px 4px; overflow-wrap: anywhere; }
.kakao h2 { margin: 0; font-size: 15px; }
.kakao p { margin: 4px 0 0; font-size: 13px; color: #666; white-space: pre-line; }
.kakao article button { display: block; width: calc(100% - 28px); min-height: 44px; margin: 10px 14px 14px; border-radius: 8px; background: #f2f2f2; font-size: 14px; }
`;

/** The link with which KakaoTalk opens the app. */
function appLink({ androidExecutionParams }: KakaoLink): string {
  // The pairs id=7 and tab=chat end up as "?id=7&tab=chat". Keys and values go in as they are,
  // without escaping.
  const parameters = androidExecutionParams.map(({ key, value }) => `${key}=${value}`);
  return `kakao${config.services.kakao.nativeKey}://kakaolink?${parameters.join("&")}`;
}

/** The message as the friend who gets it sees it; its buttons lead into the app. */
export function showKakaoMessage({ content, buttons }: KakaoMessage): void {
  // `layer` is set only further down, so this must not run before openLayer has returned.
  const close = () => layer.close();
  const open = (link: KakaoLink) => {
    close();
    void links.open(appLink(link));
  };

  const cross = button("×", "", close);
  // Gives screen readers a word in place of the bare sign.
  cross.setAttribute("aria-label", "닫기");
  // The empty alt marks the picture as decoration, since the title and description follow as text.
  const image = Object.assign(element("img"), { src: content.imageUrl, alt: "" });
  const layer = openLayer({
    className: "kakao",
    label: "카카오톡 메시지",
    styles,
    onBack: close,
    content: [
      element("header", "", "카카오톡 메시지", cross),
      element(
        "article",
        "",
        image,
        element(
          "section",
          "",
          element("h2", "", content.title),
          element("p", "", content.description ?? ""),
        ),
        ...buttons.map(({ title, link }) => button(title, "", () => open(link))),
      ),
    ],
  });
}
