import { people } from "../auth/demo.ts";
import { withClockAt } from "../clock.ts";
import { firstPostIds } from "../posts/demo.ts";
import { postOf } from "../posts/posts.ts";
import { insert } from "../store.ts";
import { pushKeywordAlerts } from "./keywordAlerts.ts";

/** The demo member waits for three things, and one of them was offered a few hours ago. */
export function seedKeywords(): void {
  for (const keyword of ["롤러백", "우레탄", "볼링화 260"])
    insert("market_keywords", { member_id: people.demo, keyword });
  const offer = postOf(firstPostIds.market + 1);
  withClockAt(offer.written_at, () => pushKeywordAlerts(offer));
}
