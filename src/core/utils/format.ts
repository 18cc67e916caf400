import { now } from "../clock";

/** Thousands separators; nothing counts as "0". */
export function KrCurrency(value?: number | string | null): string {
  return value ? String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ",") : "0";
}

/** 7 is "07". */
export const twoDigits = (value: number | string) => String(value).padStart(2, "0");

/** The start of a text, never ending in half an emoji. */
export const truncate = (text: string, length: number) =>
  text.slice(0, length).replace(/[\uD800-\uDBFF]$/, "");

type Points = string | number | null | undefined;

/** The handicap that counts: a bowler's own goes before what the club's policy gives; 0 is none. */
export const appliedHandicap = (own: Points, club: Points) => Number(own) || Number(club) || 0;

/** A handicap: "+12", "-5", and nothing for 0. */
export const signedPoints = (points: number) => (points > 0 ? `+${points}` : String(points || ""));

export function isHTML(text?: string | null): boolean {
  return /<\/?[a-z][\s\S]*>/i.test(text ?? "");
}

/** The id of a video in an embed address, or "". */
export function getYoutubeID(text?: string | null): string {
  return /\/embed\/([0-9a-zA-Z_-]+)/.exec(text ?? "")?.[1] ?? "";
}

export function isToday(date: Date): boolean {
  return date.toDateString() === now().toDateString();
}

interface VectorAnimation {
  layers: { nm: string }[];
}

/** The names of all top-level layers, for recolouring a vector animation. */
export function getAnimationKeypaths(animations: VectorAnimation | VectorAnimation[]): string[] {
  return [...new Set([animations].flat().flatMap(({ layers }) => layers.map(({ nm }) => nm)))];
}
