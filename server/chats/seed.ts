import type { ChatMessage } from "../../src/features/chats/types.ts";
import { people } from "../auth/demo.ts";
import { millis, now, shift } from "../clock.ts";
import { clubs } from "../clubs/demo.ts";
import { createRandom } from "../random.ts";
import { all, insert, one } from "../store.ts";
import { writeDocument } from "./documents.ts";
import { joinRoom, leaveRoom, openRoomOfTwo, roomName } from "./rooms.ts";
import { clubTalks, friends, lesson, seller, type Talk } from "./talks.ts";

export const after = ["auth", "clubs"];

export function seed(): void {
  insert("blocks", { member_id: people.demo, target_id: people.blocked });

  seedRoomOfTwo([people.demo, people.second], friends, 3);
  seedRoomOfTwo([people.demo, people.teacher], lesson);
  const sold = seedRoomOfTwo([people.demo, people.reporter], seller);
  leaveRoom(sold, people.reporter);
  seedNotice(
    sold,
    people.reporter,
    shift(now(), { days: -4 }),
    "out",
    "회원이 채팅방을 나갔습니다.",
  );
  seedRoomOfTwo([people.second, people.teacher], lesson);
  seedRequest(
    people.withManyGames,
    people.demo,
    "안녕하세요! 같은 볼링장 다니시더라고요. 같이 한 게임 어때요?",
  );

  const rooms = all<{ id: number; club_id: number }>`
    select chat_rooms.id, club_id from chat_rooms join clubs on clubs.id = club_id order by club_id`;
  for (const room of rooms) {
    const speakers = all<{ member_id: number }>`
      select member_id from room_members where room_id = ${room.id} and state = 'T'
        and member_id <> ${people.demo} and since_at < ${shift(now(), { days: -25 })}
      order by level desc, member_id`.map(({ member_id }) => member_id);
    const talk = clubTalks[room.club_id % clubTalks.length] ?? [];
    if (speakers.length) seedMessages(room.id, speakers, talk, room.club_id === clubs.own ? 3 : 0);
  }
}

function seedRoomOfTwo(members: [number, number], talks: Talk[], unread = 0): number {
  const room = openRoomOfTwo();
  for (const id of members) joinRoom(room, id, "T", shift(now(), { days: -30 }));
  seedMessages(room, members, talks, unread);
  return room;
}

/** The demo member has not read the last `unread` messages, everybody else has read all. */
function seedMessages(room: number, speakers: number[], talks: Talk[], unread: number): void {
  const random = createRandom(`chat ${room}`);
  const said: ChatMessage[] = [];
  for (const { days, hours = 1, lines } of talks) {
    let at = shift(now(), { days: -days, hours: -hours, minutes: -random.between(0, 40) });
    for (const [speaker, what] of lines) {
      at = shift(at, { seconds: random.between(8, 90) });
      said.push({
        ...(typeof what === "string" ? { msg: what } : { msg: "", ...what }),
        timestamp: millis(at),
        mb_idx: String(speakers[speaker % speakers.length]),
      });
    }
  }
  for (const message of said) write(room, message);

  const times = said.map(({ timestamp }) => timestamp);
  const members = all<{ member_id: number }>`
    select member_id from room_members where room_id = ${room}`;
  for (const { member_id } of members) {
    const missed = member_id === people.demo ? unread : 0;
    const lastest = missed ? times.at(-missed) : (times.at(-1) ?? 0) + 1;
    writeDocument(String(member_id), roomName(room), { lastest });
  }
}

let count = 0;
const write = (room: number, message: ChatMessage) =>
  writeDocument(roomName(room), `seed${String(++count).padStart(6, "0")}`, message);

function seedNotice(
  room: number,
  member: number,
  at: string,
  notify: "invite" | "out",
  text: string,
): void {
  const who = one<{ nick_name: string; name: string }>`select * from members where id = ${member}`;
  const name =
    notify === "invite"
      ? `<span class="text-primary">${who?.nick_name}</span> `
      : `${who?.nick_name}(${who?.name})`;
  write(room, { msg: name + text, timestamp: millis(at), mb_idx: String(member), notify });
}

/** A request that waits for its answer. */
function seedRequest(from: number, to: number, text: string): void {
  const at = shift(now(), { hours: -7 });
  const room = openRoomOfTwo();
  joinRoom(room, from, "T", at);
  joinRoom(room, to, "W", at);
  const invitation =
    "회원이 1:1채팅을 신청하였습니다.<br>답장하면 채팅이 수락되어 대화를 할 수 있습니다.";
  seedNotice(room, from, at, "invite", invitation);
  const timestamp = millis(at) + 1;
  write(room, { msg: text, timestamp, mb_idx: String(from) });
  for (const id of [from, to])
    writeDocument(String(id), roomName(room), { lastest: timestamp, reg_date: timestamp });
}
