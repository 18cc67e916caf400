import { now } from "@/core/clock";
import { review } from "@/platform/review";
import { storage } from "@/platform/storage";

export type ReviewCondition = "countBuysView" | "countRecordPractice" | "countGameDetail";

/** What this phone has counted since its installation. */
export interface ReviewRecord extends Partial<Record<ReviewCondition, number>> {
  /** Milliseconds since the epoch: when the user may be asked again. */
  expire?: number;
}

const KEY = "inAppReview";
const PAUSE = 30 * 24 * 60 * 60 * 1000;

export async function readReview(): Promise<ReviewRecord> {
  const text = await storage.get(KEY);
  return text ? JSON.parse(text) : {};
}

export function writeReview(record: ReviewRecord): Promise<void> {
  return storage.set(KEY, JSON.stringify(record));
}

export async function mergeReview(fields: ReviewRecord): Promise<void> {
  await writeReview({ ...(await readReview()), ...fields });
}

export function removeReview(): Promise<void> {
  return storage.remove(KEY);
}

/** The first eight records or game pages count; later ones don't, so that nobody is asked for ever. */
const isEarly = (count = 0) => count >= 1 && count < 9;

export function needed(record: ReviewRecord): boolean {
  return (
    (record.countBuysView ?? 0) > 19 ||
    isEarly(record.countGameDetail) ||
    isEarly(record.countRecordPractice)
  );
}

/** Counts one event and tells whether it is time to ask for a rating. */
export async function setReviewState(condition: ReviewCondition): Promise<boolean> {
  const record = await readReview();
  if (record.expire) return now().getTime() > record.expire;

  const count = (record[condition] ?? 0) + 1;
  void mergeReview({ [condition]: count });
  return needed({ ...record, [condition]: count });
}

/** Asks for a rating; whoever was asked is left alone for thirty days. */
export function showReview(): void {
  void review.ask().then((isAsked) => {
    if (isAsked) return mergeReview({ expire: now().getTime() + PAUSE });
  });
}
