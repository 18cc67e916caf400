import { people } from "../../server/auth/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";

/** The one-to-one room of the demo member and the second one. */
export async function roomOfTwo(server: TestServer): Promise<number> {
  const [room] = await server.rows<{ id: number }>(
    `select room_id as id from chat_members where member_id in (?, ?)
      group by room_id having count(*) = 2`,
    people.demo,
    people.second,
  );
  if (!room) throw new Error("The two have no room.");
  return room.id;
}

/** The texts of a room, the oldest first; "" for a picture. */
export async function saidIn(server: TestServer, room: number): Promise<string[]> {
  const found = await server.rows<{ msg: string }>(
    `select json_extract(body, '$.msg') as msg from documents where collection = ?
      order by json_extract(body, '$.timestamp'), doc`,
    `room-${room}`,
  );
  return found.map(({ msg }) => msg);
}
