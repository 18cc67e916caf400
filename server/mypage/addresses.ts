import type { Neighbourhood } from "../../src/core/store/types.ts";

export interface Region extends Neighbourhood {
  /** The street addresses that are known to lie in it. */
  streets: string;
}

const MOST_RESULTS = 50;

/** House numbers and the name of a post-office box say nothing about the neighbourhood. */
const wordsOf = (keyword: string) =>
  keyword
    .split(/\s+/)
    .map((word) => word.replace(/(우체국)?사서함$/, ""))
    .filter((word) => /[가-힣]/.test(word));

const matches = ({ sido, gugun, dong, streets }: Region, word: string) =>
  (word.startsWith(sido) && /^(특별|광역|자치)*[시도]?$/.test(word.slice(sido.length))) ||
  word.startsWith(dong) ||
  [gugun, dong, streets].some((name) => name.includes(word));

/** The regions that match the most words, so that an unknown building's name does not spoil a search. */
export function searchRegions(regions: Region[], keyword: string): Region[] {
  const words = wordsOf(keyword);
  const scores = regions.map((region) => words.filter((word) => matches(region, word)).length);
  const best = Math.max(1, ...scores);
  return regions.filter((_, index) => scores[index] === best).slice(0, MOST_RESULTS);
}
