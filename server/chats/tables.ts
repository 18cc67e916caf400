export const tables = `
-- Who blocks whom.
create table blocks (
  member_id integer not null references members on delete cascade,
  target_id integer not null references members on delete cascade,
  primary key (member_id, target_id)
) strict;
`;
