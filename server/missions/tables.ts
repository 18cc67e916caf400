/**
 * Defines the mission tables as one SQL script, with mission_entries at the centre for all types.
 * A solo entry extends its row there with one row in solo_entries and one in solo_games for each
 * game. solo_games repeats the mission id so that its primary key can refuse a second use of a
 * game in the same contest, while another contest may still take it. That id must equal the
 * entry's own, because rankedEntries filters on both and would drop the entry otherwise. target_id
 * can mean an item or a club, so no foreign key guards it. Times are text and are compared as
 * strings, so they must keep one format.
 */
export const tables = `
-- Missions of all types, and the festival's draw rounds. Their pictures are rows of files.
-- price: pins for one vote or entry. pool: a quiz's pins or a solo contest's entries; null is no
-- limit. answer, reward, landing_url: of a quiz. is_ad: a draw gives an entry for an advertisement.
-- A draw's prizes: one name for each winner. is_festival: a round, which is not listed as a mission.
create table missions (
  id integer primary key,
  type text not null check (type in ('vote', 'club', 'solo', 'quiz', 'draw')),
  title text not null,
  description text not null default '',
  starts_at text not null,
  ends_at text not null,
  announce_at text,
  price integer not null default 0,
  limit_kind text not null default 'none' check (limit_kind in ('once', 'day', 'none')),
  limit_count integer not null default 0,
  is_alert integer not null default 0,
  is_ad integer not null default 0,
  is_festival integer not null default 0,
  pool integer,
  answer text,
  reward integer,
  landing_url text,
  prizes text not null default '[]',
  views integer not null default 0
) strict;

create table vote_items (
  id integer primary key,
  mission_id integer not null references missions on delete cascade,
  name text not null,
  image text not null default ''
) strict;

-- Votes, draw entries, solo entries and right answers. The target of a vote is an item or a club.
create table mission_entries (
  id integer primary key,
  mission_id integer not null references missions on delete cascade,
  member_id integer not null references members,
  target_id integer,
  count integer not null default 1,
  is_ad integer not null default 0,
  prize text,
  made_at text not null
) strict;
create index mission_entry_members on mission_entries (mission_id, member_id);

-- Members who gave a quiz's right answer, whether or not they have claimed the reward.
create table quiz_answers (
  mission_id integer not null references missions on delete cascade,
  member_id integer not null references members,
  primary key (mission_id, member_id)
) strict;

-- A solo entry's handicap as it was on the day of the entry, and the coupon of its prize.
create table solo_entries (
  entry_id integer primary key references mission_entries on delete cascade,
  handicap integer not null,
  coupon text
) strict;

-- The games of a solo entry; a game is entered in a contest once.
create table solo_games (
  mission_id integer not null references missions on delete cascade,
  score_id integer not null references scores,
  entry_id integer not null references mission_entries on delete cascade,
  primary key (mission_id, score_id)
) strict;
create index solo_game_scores on solo_games (score_id);
`;
