/*
 * Describes the notice, issue, video, FAQ, survey and reporter screens as data: a route, its
 * parameters and a text to find there. `FaqIndex` appears twice, told apart by `variant`. The
 * survey row alone tolerates an error, a 401 from its poll detail.
 */
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "NoticesIndex", shows: "함께 지키는 토브린 커뮤니티 이용 수칙", guest: "same" },
  { path: "IssuesIndex", shows: "자유게시판", guest: "same" },
  { path: "VideosIndex", shows: "레인 위의 코치", guest: "same" },
  { path: "FaqIndex", shows: "본인인증은 꼭 해야 하나요?", guest: "same" },
  {
    path: "FaqIndex",
    variant: "guide",
    params: { guide: true },
    shows: "처음 시작하기",
    guest: "same",
  },
  {
    path: "SurveyIndex",
    params: { pg_idx: 1 },
    shows: "주 3회 이상",
    guest: { shows: "로그인 후 이용할 수 있습니다." },
    expectedErrors: /401.*poll\/detail/,
  },
  { path: "ReporterIndex", shows: "레인 정비 끝난 첫날 다녀왔습니다", guest: "same" },
  { path: "ReportersApply", shows: "3년 이상", guest: "same" },
];
