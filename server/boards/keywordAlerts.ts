import { push } from "../core/pushes.ts";
import { all } from "../store.ts";

/** Keywords match whatever the case of their letters and the blanks between their words. */
export const comparable = (text: string) => text.toLowerCase().replace(/\s+/g, "");

interface Offer {
  id: number;
  member_id: number;
  title: string;
  content: string;
}

/**
 * Tells those who wait for a word of a new offer, each of them once. The notice's text is the
 * keywords that matched: the inbox words its own line around them.
 */
export function pushKeywordAlerts(offer: Offer): void {
  const texts = [offer.title, offer.content].map(comparable);
  const matches = all<{ member_id: number; keyword: string }>`
    select member_id, keyword from market_keywords
    where member_id not in (select member_id from blocks where target_id = ${offer.member_id})
    order by id`.filter(({ keyword }) => texts.some((text) => text.includes(comparable(keyword))));

  for (const [memberId, rows] of Map.groupBy(matches, (row) => row.member_id))
    push({
      to: [memberId],
      except: offer.member_id,
      kind: "keyword",
      refId: offer.id,
      text: rows.map((row) => row.keyword).join(", "),
      link: `tovrin://board/4/${offer.id}`,
    });
}
