/*
 * Shares a file through the system's sheet, or a message through KakaoTalk, whose package is
 * loaded only at the first use. Kakao messages arrive with their parameters as key and value pairs
 * and are reshaped here for that package.
 */
import { isAvailableAsync, shareAsync } from "expo-sharing";

import { config } from "@/core/config";

import { startKakao } from "../kakao";
import { ServiceOff } from "../ServiceOff";
import { withSystemSheet } from "../systemSheet";
import type { KakaoLink, KakaoParameter, Share } from "./types";

/**
 * [{ key: "id", value: "7" }] becomes { id: "7" }; of a repeated key the last value stays.
 */
const record = (parameters: KakaoParameter[]) =>
  Object.fromEntries(parameters.map(({ key, value }) => [key, value]));

const linkOf = ({ androidExecutionParams, iosExecutionParams, ...web }: KakaoLink) => ({
  ...web,
  androidExecutionParams: record(androidExecutionParams),
  iosExecutionParams: record(iosExecutionParams),
});

export const share: Share = {
  async file(path) {
    if (!(await isAvailableAsync())) return false;
    await withSystemSheet(() => shareAsync(path.startsWith("/") ? `file://${path}` : path));
    return true;
  },

  async kakao({ content, buttons }) {
    if (config.services.kakao.nativeKey === "") throw new ServiceOff("카카오톡 공유");
    await startKakao();
    const { shareFeedTemplate } = await import("@react-native-kakao/share");
    await shareFeedTemplate({
      template: {
        content: { ...content, link: linkOf(content.link) },
        buttons: buttons.map(({ title, link }) => ({ title, link: linkOf(link) })),
      },
    });
  },
};
