/**
 * The database schema as one SQL text: tables for what is stored, and two views that derive
 * statistics and record lists from them. The checks on `scores` and `lane_links` demand exactly
 * one owner, since both or neither make the two null tests equal. Nulls never collide in a unique
 * pair, so each pair binds only its own kind of owner, and `writeGames` relies on it to overwrite
 * a game. Deleting a practice takes its scores and links along, but not the lane games. The halves
 * of each view match by position, so their columns must keep one order. `bowled` drops null and 0
 * scores, while `records` keeps a practice without any.
 */
export const tables = `
-- Practice outings.
create table practices (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  played_on text not null,
  center_id integer references centers,
  memo text not null default '',
  player_name text not null default '',
  from_time text,
  to_time text,
  saved_at text not null
) strict;
create index practice_members on practices (member_id, played_on);
create index practice_centers on practices (center_id);

-- One bowled game of one person, whatever the event. The score is pins as bowled. Team, seat and
-- handicap serve meetups. Phones tell the games of a meetup apart by these ids, so none is given
-- out twice.
create table scores (
  id integer primary key autoincrement,
  practice_id integer references practices on delete cascade,
  entry_id integer references game_entries on delete cascade,
  game_no integer not null,
  score integer,
  is_allcover integer not null default 0,
  is_perfect integer not null default 0,
  team text,
  seat integer,
  handicap integer,
  check ((practice_id is null) <> (entry_id is null)),
  unique (practice_id, game_no),
  unique (entry_id, game_no)
) strict;

-- What lane machines reported, never changed. Marks: "X  9/  -8 …", totals: "19 37 …".
create table lane_games (
  id integer primary key,
  center_id integer not null references centers,
  lane integer not null,
  played_on text not null,
  start_time text not null,
  player_name text not null,
  mode text not null check (mode in ('OPEN', 'LEAGUE')),
  marks text not null,
  totals text not null,
  score integer not null
) strict;
create index lane_game_days on lane_games (center_id, played_on, lane);

-- Lane games attached to a record.
create table lane_links (
  lane_game_id integer not null references lane_games,
  practice_id integer references practices on delete cascade,
  entry_id integer references game_entries on delete cascade,
  check ((practice_id is null) <> (entry_id is null)),
  unique (practice_id, lane_game_id),
  unique (entry_id, lane_game_id)
) strict;

-- Every game that counts in statistics. Kinds: 1 regular game, 2 meetup, 3 practice. Somebody
-- without an account has no member_id.
create view bowled as
select scores.id, scores.game_no, scores.score, scores.is_allcover, scores.entry_id,
  null as practice_id, club_members.member_id, club_members.id as club_member_id,
  games.club_id, games.id as game_id, games.type as kind, games.played_on, games.center_id
from scores
  join game_entries on game_entries.id = scores.entry_id
  join games on games.id = game_entries.game_id
  join club_members on club_members.id = game_entries.club_member_id
where scores.score between 1 and 300
union all
select scores.id, scores.game_no, scores.score, scores.is_allcover, null,
  practices.id, practices.member_id, null, null, null, 3, practices.played_on, practices.center_id
from scores join practices on practices.id = scores.practice_id
where scores.score between 1 and 300;

-- What a member looks back on: each practice, and each game of a club that has a score.
create view records as
select games.type as kind, null as practice_id, game_entries.id as entry_id, club_members.member_id,
  club_members.id as club_member_id, games.club_id, games.id as game_id, games.title,
  games.played_on, games.start_time, games.center_id, '' as memo
from game_entries
  join games on games.id = game_entries.game_id
  join club_members on club_members.id = game_entries.club_member_id
where exists (select 1 from scores where entry_id = game_entries.id and score > 0)
union all
select 3, practices.id, null, practices.member_id, null, null, null, '', practices.played_on, null,
  practices.center_id, practices.memo
from practices;
`;
