import { asset } from "@/core/utils/images";
import type { KakaoMessage } from "@/platform/share/types";

/** A page of the app to share, and the words about it. */
export interface SharedPage {
  title: string;
  description?: string | null;
  /** Absolute address of the picture in the KakaoTalk message. */
  imageURL?: string | null;
  /** Web path of the page, without host and query. */
  redirect: string;
  redirectParams?: Record<string, string | number | null | undefined>;
  /** `redirect` is a key and a value ("festival/2"), which KakaoTalk hands to the app as such. */
  isAppLink?: boolean;
}

/** Hosts without a slash at their end. */
interface ShareSettings {
  appHost: string;
  webSite: string;
  naverCafeToken: string;
}

const query = (fields: Record<string, string | number | null | undefined>) =>
  Object.entries(fields)
    .map((pair) => pair.map((part) => encodeURIComponent(part ?? "")).join("="))
    .join("&");

/** The page's path and ids, which every message carries. */
export function sharePath({ redirect, redirectParams = {}, isAppLink }: SharedPage): string {
  const path = `/${redirect.replace(/^\/+/, "")}`;
  return isAppLink ? path : `${path}?${query(redirectParams)}`;
}

/** What KakaoTalk opens the recipient's app with. */
function executionParameter(page: SharedPage) {
  if (!page.isAppLink) return { key: "url", value: sharePath(page) };
  const [, key = "", value = ""] = sharePath(page).split("/");
  return { key, value };
}

export function kakaoMessage(
  page: SharedPage,
  { webSite }: ShareSettings,
  size = { width: 800, height: 400 },
): KakaoMessage {
  const parameters = [executionParameter(page)];
  const link = {
    androidExecutionParams: parameters,
    iosExecutionParams: parameters,
    mobileWebUrl: webSite,
    webUrl: webSite,
  };
  return {
    content: {
      title: page.title,
      ...(page.description && { description: page.description }),
      imageUrl: page.imageURL || asset("og.jpg"),
      imageWidth: size.width,
      imageHeight: size.height,
      link,
    },
    buttons: [{ title: "앱으로 보기", link }],
  };
}

/** Percent-encoded, as Band and Line take it. */
function messageText(page: SharedPage, { appHost }: ShareSettings): string {
  const title = page.description ? `${page.title}-${page.description}` : page.title;
  const link = `${" ".repeat(12)}${appHost}/share/receive?redirect=${sharePath(page)}`;
  return encodeURIComponent(`더 즐거운 볼링의 시작! 토브린!\n${title}\n\n${link}`);
}

/** Band's app, and its web page for phones without the app. */
export function bandAddresses(page: SharedPage, settings: ShareSettings) {
  const text = messageText(page, settings);
  return {
    app: `bandapp://create/post?text=${text}`,
    web: `https://band.us/plugin/share?body=${text}`,
  };
}

export function lineAddress(page: SharedPage, settings: ShareSettings): string {
  return `https://line.me/R/msg/text/?${messageText(page, settings)}`;
}

export function naverCafeAddress(page: SharedPage, settings: ShareSettings, time: Date): string {
  const fields = {
    serviceCode: "share",
    url: `${settings.appHost}/share/receive?redirect=${encodeURIComponent(sharePath(page))}`,
    title: page.title,
    token: settings.naverCafeToken,
    timestamp: time.getTime(),
  };
  return `https://m.cafe.naver.com/ExternalScrapView.nhn?${query(fields)}`;
}
