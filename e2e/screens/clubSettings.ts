/*
 * Lists the rows for creating a club and for its admin settings, the latter built by one helper.
 */
import { clubs } from "../../server/clubs/demo.ts";
import type { Screen } from "../support/screen.ts";

const club_idx = clubs.own;
/**
 * Rows spread this first, so the last two can replace the guest text with "refused", which adds no
 * guest visit.
 */
const admin = (path: string) => ({
  path: `ClubsNavigation/AdminNavigation/${path}`,
  stacks: { ClubsNavigation: { club_idx }, AdminNavigation: { club_idx } },
  guest: { shows: "클럽원" },
});

export const screens: Screen[] = [
  { path: "ClubsCreate", shows: "상주 볼링장 선택", guest: "signIn" },
  { ...admin("Admin/Info"), shows: "초보환영" },
  { ...admin("Admin/Boards"), shows: "글쓰기" },
  { ...admin("Admin/RecordTypes"), shows: "핸디미포함 스코어" },
  { ...admin("AdminHandi"), shows: "표확인", guest: "refused" },
  { ...admin("AdminAver"), shows: "지난반기", guest: "refused" },
];
