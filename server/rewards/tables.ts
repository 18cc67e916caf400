export const tables = `
-- The pins that members hold, the app's own points: everything that came in or went out. Kinds: paid,
-- free, spent, refund. What may happen only once names itself in "once" ("checkin:12").
create table pins (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  amount integer not null,
  kind text not null,
  title text not null,
  once text unique,
  made_at text not null
) strict;
create index pin_holders on pins (member_id, made_at);

-- Attendance, one a day.
create table checkins (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  made_on text not null,
  unique (member_id, made_on)
) strict;
`;
