/*
 * Defines what a lesson search can be narrowed and sorted by, and encodes such a filter as a query
 * string. The tables pair the names used in the request with the texts shown on the controls.
 */
import type { LessonSort } from "../types";
import { writeWeek } from "../weekdays";

export const keywordFilters = [
  {
    name: "teacherKeyword",
    button: "강사이름",
    tag: "강사",
    heading: "이분에게 배우고싶어요",
    placeholder: "이름을 입력해주세요",
  },
  {
    name: "classKeyword",
    button: "레슨이름",
    tag: "수업",
    heading: "이런 수업을 듣고싶어요",
    placeholder: "수업명, 내용을 입력해주세요",
  },
  {
    name: "addressKeyword",
    button: "위치",
    tag: "위치",
    heading: "이곳에서 듣고싶어요",
    placeholder: "지역, 볼링장 등을 입력해주세요",
  },
] as const;

/**
 * Derived from the table, so a new entry there becomes a field of LessonFilter as well.
 * encodeFilter names its fields by hand and needs the new one added.
 */
export type KeywordName = (typeof keywordFilters)[number]["name"];

export const sorts: { sort: LessonSort; label: string }[] = [
  { sort: "near", label: "가까운 순" },
  { sort: "highPrice", label: "금액 높은 순" },
  { sort: "lowPrice", label: "금액 낮은 순" },
  { sort: "highPricePerCount", label: "회당 금액 높은 순" },
  { sort: "lowPricePerCount", label: "회당 금액 낮은 순" },
];

export interface LessonFilter extends Partial<Record<KeywordName, string>> {
  styleId?: number | null;
  days: number[];
  sort?: LessonSort;
}

/** What is set of a filter, form-encoded. */
export function encodeFilter(filter: LessonFilter): string {
  const { styleId, days, teacherKeyword, classKeyword, addressKeyword, sort } = filter;
  const values = {
    styleId,
    week: writeWeek(days),
    teacherKeyword,
    classKeyword,
    addressKeyword,
    sort,
  };
  const query = new URLSearchParams();
  // Skips undefined, null and empty strings. The fixed order of values gives equal filters equal
  // strings, which matters because the string is part of the search's cache key.
  for (const [name, value] of Object.entries(values)) if (value) query.append(name, String(value));
  return query.toString();
}
