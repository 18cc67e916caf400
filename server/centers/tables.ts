/**
 * SQL that creates the tables for centers, their staff and their partnership applications, held in
 * one string. The other two tables hang on the center row: where foreign keys are enforced,
 * deleting a center or a member deletes the staff and application rows that name it. By the
 * primary key a member can be both manager and reporter of a center, but holds each role there
 * once. A center may have several applications, and one in state T is enough for `isPartner`,
 * whose lookup the index on (center_id, state) serves.
 */
export const tables = `
-- Bowling centers. One that a club asked for names the club and stays out of every list.
create table centers (
  id integer primary key,
  name text not null,
  symbol text not null default '',
  tel text not null default '',
  hours text not null default '',
  charge text not null default '',
  rental text not null default '',
  sido text not null,
  gugun text not null,
  dong text not null default '',
  addr1 text not null default '',
  addr2 text not null default '',
  latitude real not null,
  longitude real not null,
  lanes integer not null default 0,
  lane_type text not null default '',
  pinsetter text not null default '',
  facility text not null default '',
  is_lps integer not null default 0,
  requested_by integer references clubs
) strict;
create index center_regions on centers (sido, gugun);

-- Managers and reporters; the first manager is the main one.
create table center_staff (
  center_id integer not null references centers on delete cascade,
  member_id integer not null references members on delete cascade,
  role text not null check (role in ('manager', 'reporter')),
  sort integer not null,
  primary key (center_id, member_id, role)
) strict;
create index center_staff_members on center_staff (member_id);

-- Applications for partnership. States: W waiting, F on hold, T partner.
create table center_applications (
  id integer primary key,
  center_id integer not null references centers on delete cascade,
  member_id integer not null references members on delete cascade,
  business_number text not null,
  state text not null default 'W' check (state in ('W', 'F', 'T')),
  comment text not null default ''
) strict;
create index center_application_centers on center_applications (center_id, state);
`;
