export const tables = `
-- Who follows whom.
create table follows (
  member_id integer not null references members on delete cascade,
  target_id integer not null references members on delete cascade,
  is_favorite integer not null default 0,
  primary key (member_id, target_id)
) strict;
create index follow_targets on follows (target_id);
`;
