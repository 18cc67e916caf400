import type { MissionInfo, VoteClubRow, VoteTotals } from "../types";

export interface VoteLimit extends Pick<MissionInfo, "registLimit" | "registLimitCount"> {
  totalVotes: VoteTotals;
}

export function exceedsLimit(record: VoteLimit, votes: number): boolean {
  const { registLimit, registLimitCount, totalVotes } = record;
  if (registLimit === "none") return false;
  const cast = registLimit === "day" ? totalVotes?.today : totalVotes?.myTotal;
  return Number(cast ?? 0) + votes > registLimitCount;
}

/** Why a certified member may not open the vote sheet, if there is a reason. */
export function voteRefusal(record: VoteLimit & Pick<MissionInfo, "progress">): string | undefined {
  if (record.progress === "yet") return "투표가능기간 아닙니다.";
  if (!exceedsLimit(record, 1)) return undefined;
  const span = record.registLimit === "day" ? "하루에 " : "";
  return `${span}${record.registLimitCount}회만 투표할 수 있습니다.`;
}

/** The whole number that was typed; 0 when there is none. */
export const readCount = (text: string): number => Math.max(parseInt(text, 10) || 0, 0);

export const percentOf = (votes: number, total: VoteTotals["total"]): number =>
  Number(total) > 0 ? Math.round((votes * 100) / Number(total)) : 0;

/** The latest row that the socket has sent for each club. */
export type LiveRows = ReadonlyMap<number, VoteClubRow>;

/** Votes only grow, so of a fetched row and a live one, the one with more is the newer. */
export function withLiveRow<Row extends VoteClubRow>(row: Row, live: LiveRows): Row {
  const sent = live.get(row.clubId);
  return sent && sent.votes >= row.votes ? { ...row, ...sent } : row;
}

/** The listed clubs with their live counts. A page that was on its way during a vote gets them too. */
export function liveRanking(rows: readonly VoteClubRow[], live: LiveRows): readonly VoteClubRow[] {
  if (live.size === 0) return rows;
  return rows
    .map((row) => withLiveRow(row, live))
    .sort((a, b) => b.votes - a.votes || a.clubId - b.clubId);
}
