/**
 * Holds the SQL that creates the clubs with their policy columns and the people each club knows.
 * Seeds and handicap rules read flags such as has_senior as 0 or 1, and a new club takes the
 * defaults for whatever its insert leaves out. The name index covers only clubs without
 * deleted_at, so a deleted club's name can be used again. SQLite counts nulls as distinct in a
 * unique constraint, so a club may hold many rows without a member_id but one for each account.
 * The text feeds the schema hash in community.ts: even an edited SQL comment there resets the
 * stored data.
 */
export const tables = `
-- Clubs and their policies. What scores hold when they are typed: F no handicap, T the handicap,
-- FM the women's share. Base averages look at the last months (r1, r3, r6) or at the last whole
-- month, quarter or half-year (l1, lq, lh).
create table clubs (
  id integer primary key,
  name text not null,
  intro text not null default '',
  symbol text not null default '',
  center_id integer references centers,
  categories text not null default '[]',
  is_age_shown integer not null default 1,
  is_official integer not null default 0,
  include text not null default 'F' check (include in ('F', 'T', 'FM')),
  avr_period text not null default 'r3' check (avr_period in ('r1', 'r3', 'r6', 'l1', 'lq', 'lh')),
  avr_games integer not null default 9,
  has_total integer not null default 0,
  total_max integer not null default 30,
  has_female integer not null default 1,
  female_points integer not null default 12,
  has_pro integer not null default 0,
  pro_points integer not null default -5,
  has_disabled integer not null default 0,
  disabled_points integer not null default 7,
  has_senior integer not null default 0,
  senior_age integer not null default 60,
  senior_max integer not null default 5,
  deleted_at text
) strict;
create unique index club_names on clubs (name) where deleted_at is null;
create index club_centers on clubs (center_id);

-- Everybody a club knows, one row a member and club for ever. Levels: 0 out, 1 unregistered,
-- 2 guest of one game, 5 applicant, 10 associate, 20 regular, 95 manager, 99 master.
-- Birth and sex are kept only of people without an account; a member's null is_disabled or is_pro
-- means "as in the profile". A handicap or average of 0 or null means that the club's policy holds.
create table club_members (
  id integer primary key,
  club_id integer not null references clubs on delete cascade,
  member_id integer references members,
  level integer not null,
  nick_name text not null,
  memo text not null default '',
  birth text,
  is_female integer,
  is_disabled integer,
  is_pro integer,
  handicap integer,
  average real,
  guest_of integer references games on delete set null,
  guest_key text,
  joined_at text,
  unique (club_id, member_id)
) strict;
create index club_member_members on club_members (member_id);
`;
