export { MY_QUERY_KEYS, prefetchMember, refreshRecords } from "./queries";
export type { LpsRecordGame, MemberInfo, ScoreRecord } from "./records";
