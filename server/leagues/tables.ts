/**
 * Holds the SQL for competitions, their organisers, groups, registrations and entries, and for
 * push advertisements. A registration ties one member to one competition, and its entries tie it
 * to groups; the unique pairs stop a second registration or a repeated place. Deleting a
 * competition is declared to take its staff, groups, registrations and entries with it, and
 * deleting a registration its entries. Times are kept as text and compared as such, so they must
 * share one format. Places taken have no column and must be counted. A post can have one
 * advertisement, so a new application must first remove the old row.
 */
export const tables = `
-- Competitions. price: the fee of one group. Registration runs from opens_at to closes_at.
-- tags, handicaps, lane_pattern and prizes are JSON, in the form that the app reads.
create table leagues (
  id integer primary key,
  post_id integer references posts,
  club_id integer references clubs,
  center_id integer not null references centers,
  title text not null,
  image text not null default '',
  price integer not null,
  opens_at text not null,
  closes_at text not null,
  pre_from_at text,
  pre_to_at text,
  tags text not null default '[]',
  handicaps text not null default '{}',
  lane_pattern text,
  prizes text not null default '[]',
  terms text not null default ''
) strict;
create index league_posts on leagues (post_id);

-- Organisers.
create table league_staff (
  league_id integer not null references leagues on delete cascade,
  member_id integer not null references members,
  primary key (league_id, member_id)
) strict;

-- An extra group may be entered beside a main one. Only the final has a price of its own.
create table league_groups (
  id integer primary key,
  league_id integer not null references leagues on delete cascade,
  title text not null,
  starts_at text not null,
  places integer not null,
  message text not null default '',
  is_extra integer not null default 0,
  is_final integer not null default 0,
  price integer
) strict;

-- Orders name registrations and entries by id and outlive them, so no id is given out twice.
create table league_regs (
  id integer primary key autoincrement,
  league_id integer not null references leagues on delete cascade,
  member_id integer not null references members,
  average real not null default 0,
  is_disabled integer not null default 0,
  is_pro integer not null default 0,
  conditions text not null default '',
  unique (league_id, member_id)
) strict;

-- Places in groups. final: invited (join), gave up (drop), paid the final's fee (confirm).
create table league_entries (
  id integer primary key autoincrement,
  reg_id integer not null references league_regs on delete cascade,
  group_id integer not null references league_groups on delete cascade,
  is_side integer not null default 0,
  final text check (final in ('join', 'drop', 'confirm')),
  unique (reg_id, group_id)
) strict;
create index league_entry_groups on league_entries (group_id);

-- A center's push advertisement of a competition post. The operators move it on from request.
create table push_ads (
  id integer primary key,
  post_id integer not null unique references posts on delete cascade,
  member_id integer not null references members,
  title text not null,
  text text not null,
  send_on text not null,
  enrol_on text not null,
  start_on text not null,
  range_km integer not null,
  progress text not null default 'request' check (progress in ('request', 'wait', 'complete'))
) strict;
`;
