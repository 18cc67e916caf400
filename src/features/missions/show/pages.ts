import type { ComponentType } from "react";

import { DrawShow } from "../draw/DrawShow";
import { QuizShow } from "../quiz/QuizShow";
import { SoloShow } from "../solo/SoloShow";
import type { MissionInfo, MissionType } from "../types";
import { ClubShow } from "../votes/ClubShow";
import { VoteShow } from "../votes/VoteShow";

interface MissionPageProps {
  mission: MissionInfo;
  /** Loads the record again. */
  getMission: () => void;
}

/** The page of each type of mission. It fills the screen, under the transparent header, on slate50. */
export const pages: Partial<Record<MissionType, ComponentType<MissionPageProps>>> = {
  vote: VoteShow,
  club: ClubShow,

  solo: SoloShow,
  quiz: QuizShow,

  draw: DrawShow,
};
