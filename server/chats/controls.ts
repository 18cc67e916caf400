import { z } from "zod";

import type { ChatMessage } from "../../src/features/chats/types.ts";
import { millis, now, shift } from "../clock.ts";
import { id } from "../fields.ts";
import { test } from "../routes.ts";
import { writeDocument } from "./documents.ts";
import { roomName } from "./rooms.ts";
import { cutConnections } from "./socket.ts";

/** A message from another member; `times` repeats it back in time, the last one dated now. */
const said = z.object({
  room: id,
  member: id,
  msg: z.string(),
  image: z.string().optional(),
  times: z.int().default(1),
  /** Seconds between two of them. */
  every: z.int().default(60),
});

let count = 0;
const nextId = () => `said${String(++count).padStart(8, "0")}`;

test("chats/say", { body: said }, ({ body: { room, member, times, every, ...content } }) => {
  for (let left = times - 1; left >= 0; left--) {
    const message: ChatMessage = {
      ...content,
      msg: times > 1 ? `${content.msg} ${times - left}` : content.msg,
      timestamp: millis(shift(now(), { seconds: -left * every })),
      mb_idx: String(member),
    };
    writeDocument(roomName(room), nextId(), message);
  }
});

/** Stores a message unchecked, dated now: what another version of the app may write to the cloud. */
test("chats/write", { body: z.object({ room: id, data: z.looseObject({}) }) }, ({ body }) =>
  writeDocument(roomName(body.room), nextId(), { timestamp: millis(), ...body.data }),
);

/** All phones lose the document store, and find it again once it is no longer cut. */
test("chats/cut", { body: z.object({ isCut: z.boolean() }) }, ({ body }) =>
  cutConnections(body.isCut),
);
