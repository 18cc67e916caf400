import type { VoteClubRow, VoteTotals } from "@/core/store/types";

export type {
  MissionInfo,
  MissionProgress,
  MissionType,
  MyVoteClubRow,
  RegistLimit,
  SoloEntry,
  VoteClubRow,
  VoteTotals,
} from "@/core/store/types";

export interface VoteItemRow {
  id: number;
  missionId: number;
  name: string;
  /** Path on the image host; may be empty. */
  uri?: string | null;
  rank: number;
  votes: number;
  myVotes: number | string;
}

export interface VoteItemsAnswer {
  items: VoteItemRow[];
  totalVotes: VoteTotals;
}

interface VoteCount {
  votes: number;
  /** What all of them cost. */
  needBluepin: number;
}

export interface Vote extends VoteCount {
  /** What is voted for. */
  id: number;
}

export interface ClubVote extends VoteCount {
  clubId: number;
}

export interface WatchMissionMessage {
  missionId: number;
}

export interface MissionViewsMessage {
  id: number;
  views: number;
}

export type VoteClubMessage = VoteClubRow[] | null | undefined;

/** What the mission socket sends, by event. */
export interface MissionMessages {
  missionViews: MissionViewsMessage;
  voteClub: VoteClubMessage;
}
