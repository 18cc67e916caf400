import { config } from "@/core/config";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";
import { storage } from "@/platform/storage";

import { createConverter } from "./convert";
import { destinationOfPath, screens } from "./linkPaths";
import type { Destination } from "./plan";

const { webHost, secondWebHost } = config.links;

const convert = createConverter({ webHost, kakaoKey: config.services.kakao.nativeKey });

/** Turns any link that reaches the app into an app link; keeps a referral code until sign-up sends it. */
export function convertUrlWebToApp(url: string): string {
  const { link, refCode } = convert(url);
  if (refCode !== undefined) void storage.set("ref_code", JSON.stringify(refCode));
  return link;
}

export const LinkingConfig = {
  prefixes: ["tovrin://", `https://${webHost}`, `https://dev-${webHost}`],
  config: { screens },

  async getInitialURL(): Promise<string | null> {
    const link = await links.initial();
    if (!link) return null;
    // The yearly summary needs its member signed in, which at a start is not so yet.
    return link.includes("record/summary") ? "tovrin://" : convertUrlWebToApp(link);
  },

  subscribe(listener: (url: string) => void): () => void {
    return links.subscribe((url) => listener(convertUrlWebToApp(url)));
  },
};

/** Where an app link leads; nowhere when its path is unknown. */
export function destinationOfLink(link: string): Destination | undefined {
  const prefix = LinkingConfig.prefixes.find((prefix) => link.startsWith(prefix));
  return prefix === undefined ? undefined : destinationOfPath(link.slice(prefix.length));
}

/** Opens a link that a screen, a banner or a push carries, inside the app or outside it. */
export async function redirectWebUrl(url: string): Promise<void> {
  const isSecondSite = secondWebHost !== "" && url.includes(secondWebHost);
  const isOwnPage = url.includes(webHost) && !isSecondSite;
  if (isOwnPage) {
    if (!(await links.open(convertUrlWebToApp(url))))
      throw new Error("The app cannot open its link");
  } else if (!(await links.open(url))) {
    flash("유효하지 않은 경로입니다");
  }
}
