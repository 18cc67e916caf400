export const tables = `
-- All boards. Those of clubs have a type (notice, join, manager, free) and ask for levels.
create table boards (
  id integer primary key,
  name text not null,
  type text not null default '',
  club_id integer references clubs on delete cascade,
  center_id integer references centers on delete cascade,
  read_level integer not null default 0,
  write_level integer not null default 0,
  comment_level integer not null default 0,
  is_open integer not null default 1
) strict;
create index board_clubs on boards (club_id);

-- Posts of all boards. Sale: 0 on sale, 1 reserved, 2 sold.
create table posts (
  id integer primary key,
  board_id integer not null references boards on delete cascade,
  member_id integer not null references members,
  title text not null,
  content text not null,
  tags text not null default '',
  club_id integer references clubs,
  center_id integer references centers,
  price integer,
  sale integer,
  region_center_id integer references centers,
  highlight text,
  channel text,
  thumbnail text,
  is_notice integer not null default 0,
  is_blind integer not null default 0,
  hits integer not null default 0,
  written_at text not null,
  deleted_at text,
  deleted_by integer references members
) strict;
create index post_boards on posts (board_id, written_at);
create index post_members on posts (member_id);
`;
