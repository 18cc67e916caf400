/*
 * Lists the dashboard, the pages of other members, the records by centre, the practices and the
 * summary. The `withoutGames` row checks the page of a member who has no club either.
 */
import { people } from "../../server/auth/demo.ts";
import { firstId, type Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "Main/Dashboard", shows: "잠실 스트라이커즈", guest: { shows: "로그인 해주세요 :)" } },
  {
    path: "MembersShow",
    params: { member_idx: people.second },
    shows: "일산 호수볼러",
    guest: "same",
  },
  {
    path: "MembersShow",
    variant: "withoutGames",
    params: { member_idx: people.withoutGames },
    shows: "아직 소속된 클럽이 없네요.",
    guest: "same",
  },
  {
    path: "CentersRecordsIndex",
    params: { member_idx: people.demo },
    shows: "올림픽 볼링홀",
    guest: "same",
  },
  { path: "RecordsIndex", shows: "잠실 스트라이크센터", guest: "signIn" },
  { path: "PracticesCreate", shows: "잠실 스트라이크센터", guest: "signIn" },
  {
    path: "PracticesEdit",
    // The query fixes the centre as well as the member, since the row expects the name of a centre
    // in the form.
    params: async (server) => ({
      pgr_seq: await firstId(
        server,
        "select id from practices where member_id = ? and center_id = 1",
        people.demo,
      ),
    }),
    shows: "잠실 스트라이크센터",
    guest: "signIn",
  },
  { path: "MyRecordSummary", shows: "토브린 회원평균", guest: "signIn" },
];
