/** The fixed boards. Those of centers and clubs have ids of their own. */
export const BOARD_ID = {
  NOTICE: "1",
  FREE: "2",
  VIDEO: "3",
  MARKET: "4",
  PUBLICITY: "4861",
  EVENT: "8902",
  REPORTER: "10772",
  COMPETITION: "30789",
} as const;
