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
`;
