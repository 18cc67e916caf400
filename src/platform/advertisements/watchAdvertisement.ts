/*
 * Plays a simulated advertisement in the browser and reports its reward to the server.
 * `watchAdvertisement` resolves once the layer is closed, with true only if the countdown had
 * reached zero. The caller then uses `reportReward` for a rewarded advertisement that was watched,
 * and both take no part in what happens on a phone.
 */
import { config } from "@/core/config";
import { readToken } from "@/core/session/token";

import { button, element, openLayer } from "../layer";
import type { AdOptions, RewardNotice } from "./types";

const SECONDS = 3;

const styles = `
.advertisement { background: linear-gradient(160deg, #20356b, #0b1430); color: #fff; text-align: center; }
.advertisement header { display: flex; align-items: center; justify-content: space-between; padding: 8px; }
.advertisement header span { padding: 6px 14px; border-radius: 16px; background: #0006; font-size: 13px; }
.advertisement header button { width: 44px; height: 44px; font-size: 26px; }
.advertisement main { flex: 1; display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 12px; }
.advertisement h2 { margin: 0; font-size: 26px; }
.advertisement p { margin: 0; color: #fffb; }
.advertisement b { width: 96px; height: 96px; border-radius: 50%; line-height: 96px; font-size: 40px; background: #fff2; }
`;

/** An advertisement that fills the screen; tells whether it was watched to its end. */
export function watchAdvertisement(
  isRewarded: boolean,
  script?: "watch" | "close" | "fail",
): Promise<boolean> {
  // A scripted run opens no layer and waits for nothing: "watch" gives true, the other scripts
  // false.
  if (script) return Promise.resolve(script === "watch");

  return new Promise((resolve) => {
    // Shared by the timer, the texts and `close`. It goes 3, 2, 1, 0, one step a second, and the
    // timer stops itself at 0 so that it never turns negative.
    let left = SECONDS;
    const status = element("span");
    status.setAttribute("role", "status");
    const counter = element("b");
    const show = () => {
      const reward = left > 0 ? `${left}초 후 보상` : "보상이 지급됩니다";
      status.textContent = isRewarded ? reward : "광고";
      counter.textContent = left > 0 ? String(left) : "✓";
    };
    const timer = setInterval(() => {
      left -= 1;
      show();
      if (left === 0) clearInterval(timer);
    }, 1000);
    // The cross and the back action both end here, at any moment. Closing after two seconds leaves
    // `left` at 1 and resolves with false. `layer` is assigned further down, which works because
    // this runs only on a user's action.
    const close = () => {
      clearInterval(timer);
      layer.close();
      resolve(left === 0);
    };

    const cross = button("×", "", close);
    cross.setAttribute("aria-label", "광고 닫기");
    const layer = openLayer({
      className: "advertisement full",
      label: "광고",
      styles,
      onBack: close,
      content: [
        element("header", "", status, cross),
        element(
          "main",
          "",
          counter,
          element("h2", "", "광고"),
          element("p", "", "이 자리에 광고가 나옵니다."),
        ),
      ],
    });
    // The timer first fires after a second, so without this call the status and counter would
    // start out blank.
    show();
  });
}

/** Simulates AdMob's server-side verification call; on phones AdMob makes it, never the app. */
export async function reportReward(unitId: string, options: AdOptions): Promise<void> {
  // Without verification options the notice is still sent, with an empty user and empty data.
  const { userId = "", customData = "" } = options.serverSideVerificationOptions ?? {};
  // The random part and the time give each call a new `transaction_id`, so a second reward isn't
  // taken for a repeat of the first.
  const notice: RewardNotice = {
    ad_network: "browser",
    ad_unit: unitId,
    custom_data: customData,
    user_id: userId,
    reward_amount: "1",
    reward_item: "Reward",
    timestamp: String(Date.now()),
    transaction_id: Math.random().toString(16).slice(2) + Date.now().toString(16),
    signature: "browser",
    key_id: "browser",
  };
  // Escapes the values, so custom data that contains "&" or "=" stays one field.
  const query = new URLSearchParams({ ...notice });
  const headers = { authorization: `Bearer ${(await readToken()) ?? ""}` };
  // AdMob would retry; here a failure only shows as a missing reward.
  await fetch(`${config.apiv2.host}/admob/ssv?${query}`, { headers }).catch(() => undefined);
}
