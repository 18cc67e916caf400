import { verify } from "node:crypto";
import { unescape } from "node:querystring";

import { now } from "../clock.ts";
import { insert } from "../store.ts";
import { setting } from "./settings.ts";

/** An advertisement that a member watched to its end. */
interface AdView {
  memberId: number;
  /** What it was watched for, such as "lucky-draw". */
  action: string;
  /** What the app added: which draw, which mission. */
  details: Record<string, unknown>;
  /** Unique for each view, for a payout that happens once. */
  once: string;
}

type Reward = (view: AdView) => void;
const rewards = new Map<string, Reward>();

/** States what watching for an action brings; the app itself is never believed. */
export const rewardFor = (action: string, reward: Reward) => void rewards.set(action, reward);

/** The public keys that the network publishes, in PEM by `key_id`. */
const networkKeys = setting<Record<string, string>>("advertisement-keys", {});

/** Until then only the browser's stand-in shows advertisements, which cannot sign. */
export const hasNetworkKeys = () => Object.keys(networkKeys.read()).length > 0;

/** The network signs the decoded query up to `signature`; only `key_id` may follow that. */
export function isSignedByNetwork(rawQuery: string): boolean {
  const [, content = "", signature = "", keyId = ""] =
    /^(.+)&signature=([^&]+)&key_id=(\d+)$/.exec(rawQuery) ?? [];
  const key = networkKeys.read()[keyId];
  if (!key) return false;
  return verify(
    "sha256",
    Buffer.from(unescape(content)),
    key,
    Buffer.from(unescape(signature), "base64url"),
  );
}

export function countAdView(view: AdView): void {
  const { memberId, action, once } = view;
  insert("ad_views", { member_id: memberId, action, once, seen_at: now() });
  rewards.get(action)?.(view);
}
