import { setting } from "../core/settings.ts";

/** What clubs say they are; a club keeps up to five of the ids. */
export const categories = setting("club-categories", [
  { item_idx: "1", item_value: "친목" },
  { item_idx: "2", item_value: "직장인" },
  { item_idx: "3", item_value: "초보환영" },
  { item_idx: "4", item_value: "상주클럽" },
  { item_idx: "5", item_value: "여성클럽" },
  { item_idx: "6", item_value: "시니어" },
  { item_idx: "7", item_value: "대학생" },
  { item_idx: "8", item_value: "가족" },
  { item_idx: "9", item_value: "실력향상" },
  { item_idx: "10", item_value: "대회준비" },
]);

/** The chosen ones, in the order of the list. */
export function categoriesOf(club: { categories: string }) {
  const chosen = JSON.parse(club.categories) as string[];
  return categories.read().filter(({ item_idx }) => chosen.includes(item_idx));
}
