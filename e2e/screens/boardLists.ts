/*
 * Lists the rows for board lists, their searches and the posts of a center. Rows that differ only
 * in their path are mapped from names, and the center rows take their params from a function that
 * asks the test server for the board's id.
 */
import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import { firstId, type Screen } from "../support/screen.ts";

const center = { CentersNavigation: { center_idx: places.managed } };

/**
 * Passed uncalled as params, since the board's id can only be read once a server runs.
 */
const centerBoard = async (server: TestServer) => ({
  boardId: await firstId(server, "select id from boards where center_id = ?", places.managed),
  centerId: places.managed,
  centerName: "올림픽 볼링홀",
  centerManagers: [{ userId: people.demo }],
});

/** Every row that is not of today has one. */
const date = /\d{4}\. \d\d\. \d\d/;

/**
 * Each name becomes a path, such as "FreesSearch" from "Frees", and all expect the same search
 * option.
 */
const searches = ["Frees", "Buys", "Events", "Competitions", "Publicities", "Reporters", "Videos"];

export const screens: Screen[] = [
  { path: "FreesIndex", shows: date, guest: "same" },
  { path: "PublicitiesIndex", shows: /조회 \d+/, guest: "same" },
  { path: "CompetitionsIndex", shows: date, guest: "same" },
  ...searches.map((board): Screen => ({
    path: `${board}Search`,
    shows: "제목+내용",
    guest: "same",
  })),
  ...["Posts", "PostsSearch"].map((screen): Screen => ({
    path: `CentersNavigation/${screen}`,
    stacks: center,
    params: centerBoard,
    shows: "토요일 아침 초보 교실 수강생 모집",
    guest: "same",
  })),
];
