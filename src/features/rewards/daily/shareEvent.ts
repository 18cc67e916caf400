/*
 * Builds a KakaoTalk message from an event's texts, the configured picture and one link, and hands
 * it to the share module. The content and the button use the same link, so both lead to the same
 * place.
 */
import { config } from "@/core/config";
import { flash } from "@/core/utils/flash";
import { asset } from "@/core/utils/images";
import type { Id } from "@/core/wire";
import { ServiceOff } from "@/platform/ServiceOff";
import { share } from "@/platform/share";

interface SharedEvent {
  /** The first segment of the event's link. */
  key: "luckydraw" | "secondchallenge";
  eventIdx: Id;
  title: string;
  description: string;
}

/** Sends the KakaoTalk message that leads back to an event's home. */
export async function shareEvent({
  key,
  eventIdx,
  title,
  description,
}: SharedEvent): Promise<void> {
  // Event 12 of the card draw becomes { key: "luckydraw", value: "12" }, the same for Android and
  // iOS.
  const parameters = [{ key, value: String(eventIdx) }];
  const webSite = `https://${config.links.webHost}`;
  const link = {
    androidExecutionParams: parameters,
    iosExecutionParams: parameters,
    mobileWebUrl: webSite,
    webUrl: webSite,
  };
  const image = { imageUrl: asset(config.dailyEventImage), imageWidth: 800, imageHeight: 400 };
  await share
    .kakao({
      content: { title, description, ...image, link },
      buttons: [{ title: "토브린 바로가기", link }],
    })
    .catch((error: unknown) => {
      // A failed share is swallowed here, so the returned promise still resolves. Only ServiceOff
      // is shown to the user.
      if (error instanceof ServiceOff) flash(error.message);
      else if (__DEV__) console.warn(error);
    });
}
