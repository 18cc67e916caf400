/**
 * Holds the SQL that creates the tables for games, their entries and the teams of meetups. Entries
 * and teams hang on a game and go with it, and games go with their club. A club member has at most
 * one entry per game, which carries both the answer and the seat. Ids are plain integer keys, so
 * the highest one is given out again after its row is deleted. Days are text and sort correctly
 * only when written as year, month, day.
 */
export const tables = `
-- Regular games (type 1) and meetups (type 2) of clubs. A limit of 999 is none; without an include
-- the club's holds. States: open, started, final.
create table games (
  id integer primary key,
  club_id integer not null references clubs on delete cascade,
  type integer not null check (type in (1, 2)),
  title text not null,
  played_on text not null,
  start_time text not null,
  center_id integer references centers,
  fee text not null default '',
  game_count integer not null,
  member_limit integer not null default 999,
  content text not null default '',
  owner_id integer not null references club_members,
  include text check (include in ('F', 'T', 'FM')),
  state text not null default 'open' check (state in ('open', 'started', 'final')),
  is_reminded integer not null default 0
) strict;
create index game_clubs on games (club_id, played_on);
create index game_centers on games (center_id, played_on);
create index game_days on games (played_on);

-- Attendance, lane seat and record of one bowler. Choices: T comes, F does not, W undecided, which
-- is also what no row means.
create table game_entries (
  id integer primary key,
  game_id integer not null references games on delete cascade,
  club_member_id integer not null references club_members on delete cascade,
  choice text not null default 'W' check (choice in ('T', 'F', 'W')),
  chosen_at text,
  lane integer,
  seat integer,
  unique (game_id, club_member_id)
) strict;
create index game_entry_members on game_entries (club_member_id);

-- Teams of one game of a meetup; the scores of that game name their team.
create table meetup_teams (
  game_id integer not null references games on delete cascade,
  game_no integer not null,
  name text not null,
  handicap integer,
  primary key (game_id, game_no, name)
) strict;
`;
