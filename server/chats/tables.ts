/**
 * SQL text that sets up chat storage, with one view over two sources of membership. One-to-one
 * rooms keep their people in `chat_members`, while a club's room stores nobody: `room_members`
 * works its people out from `club_members`, so a change of level there shows at once. With
 * `min_level` 10, a joined member at level 10 gets 'T', one at level 0 gets 'F', and one in
 * between has no row; a closed club turns every 'T' of its room into 'F'. One-to-one rooms leave
 * `club_id` null, which `unique` allows any number of times. `document_times` serves only queries
 * that use the same `json_extract` expression.
 */
export const tables = `
-- Who blocks whom.
create table blocks (
  member_id integer not null references members on delete cascade,
  target_id integer not null references members on delete cascade,
  primary key (member_id, target_id)
) strict;

-- One-to-one rooms, and those of clubs, open to members from a level on.
create table chat_rooms (
  id integer primary key,
  club_id integer unique references clubs on delete cascade,
  min_level integer not null default 10
) strict;

-- The two people of a one-to-one room, which is theirs for ever. States: T in, F left, W invited.
create table chat_members (
  room_id integer not null references chat_rooms on delete cascade,
  member_id integer not null references members on delete cascade,
  state text not null check (state in ('T', 'F', 'W')),
  since_at text not null,
  primary key (room_id, member_id)
) strict, without rowid;
create index chat_member_members on chat_members (member_id);

-- Bells switched off.
create table chat_mutes (
  room_id integer not null references chat_rooms on delete cascade,
  member_id integer not null references members on delete cascade,
  primary key (room_id, member_id)
) strict, without rowid;

-- Who is in a room, and who was. Whoever is or was in a club is so in its room.
create view room_members as
select room_id, member_id, state, since_at, null as level, '' as club_nick_name
from chat_members
union all
select chat_rooms.id, club_members.member_id,
  iif(clubs.deleted_at is null and level >= min_level, 'T', 'F'), joined_at, level, nick_name
from chat_rooms
  join clubs on clubs.id = chat_rooms.club_id
  join club_members on club_members.club_id = clubs.id
where member_id is not null and joined_at is not null and (level >= min_level or level = 0);

-- The document store: a collection of messages for each room, one of read marks for each member.
create table documents (
  collection text not null,
  doc text not null,
  body text not null,
  primary key (collection, doc)
) strict, without rowid;
create index document_times on documents (collection, json_extract(body, '$.timestamp'), doc);
`;
