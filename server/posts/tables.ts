/**
 * Holds the SQL for boards, posts, comments, likes and reports as one string. Deleting a board's
 * row cascades to its posts and on to their comments and reports, while deleted_at marks a post or
 * comment and keeps the row. The check on comments demands exactly one of post_id and game_id:
 * both or neither is refused. In likes, target_id has no foreign key, because kind decides what it
 * points to, and the primary key allows a member one like per target. A report without a
 * comment_id concerns the post itself. Strict tables reject values of the wrong type, so flags are
 * stored as integers.
 */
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

-- Comments on posts, games and meetups. A deleted one stays as a stub.
create table comments (
  id integer primary key,
  post_id integer references posts on delete cascade,
  game_id integer references games on delete cascade,
  parent_id integer references comments on delete cascade,
  member_id integer not null references members,
  content text not null,
  written_at text not null,
  deleted_at text,
  deleted_by integer references members,
  check ((post_id is null) <> (game_id is null))
) strict;
create index comment_posts on comments (post_id, deleted_at);
create index comment_games on comments (game_id);
create index comment_parents on comments (parent_id);
create index comment_members on comments (member_id);

create table likes (
  kind text not null check (kind in ('post', 'game', 'lesson')),
  target_id integer not null,
  member_id integer not null references members on delete cascade,
  primary key (kind, target_id, member_id)
) strict;
create index like_members on likes (member_id, kind);

-- Complaints about a post, or about one of its comments.
create table reports (
  id integer primary key,
  member_id integer not null references members,
  post_id integer not null references posts on delete cascade,
  comment_id integer references comments on delete cascade,
  reason text not null,
  text text not null
) strict;
create index report_posts on reports (post_id);
`;
