import type { HandicapInclusion } from "@/features/clubs/types";

/** In display order: the switch in the club's policy, and the field of a member's points. */
export const handicapKinds = [
  { kind: "handicapFemale", points: "femaleHandicap", label: "여성", color: "deep-pink" },
  { kind: "handicapPro", points: "proHandicap", label: "프로", color: "sky" },
  {
    kind: "handicapDisabledPerson",
    points: "disabledPersonHandicap",
    label: "장애인",
    color: "purple",
  },
  { kind: "handicapSenior", points: "seniorHandicap", label: "시니어", color: "dark-green" },
] as const;

/** What typed scores hold. */
export const inclusionLabels = { F: "핸디 미포함", T: "핸디 포함", FM: "여성핸디 포함" };

export const inclusionChanged = (inclusion: HandicapInclusion) =>
  `점수 입력 방식이 '${inclusionLabels[inclusion]}'으로 변경되었습니다.`;
