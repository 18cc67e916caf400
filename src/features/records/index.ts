export { MY_QUERY_KEYS, refreshRecords } from "./queries";
export type { LpsRecordGame, MemberInfo, ScoreRecord } from "./records";
