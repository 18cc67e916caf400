/*
 * Lets guests as well as members list a board's posts, as `boardList` picks them.
 */
import type { BoardListAnswer } from "../../../src/features/posts/shared/board/types.ts";
import { api } from "../../routes.ts";
import { boardList, boardListRequest } from "../lists.ts";

api("board/list", { guest: true, body: boardListRequest }, ({ body, member }): BoardListAnswer =>
  boardList(body, member),
);
