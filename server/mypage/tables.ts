/**
 * Defines the tables for follows, chosen centers and inquiries as SQL text. The keys allow one
 * follow per pair of members and one center per place in a member's order, though the same center
 * may fill two places. Deleting a member's row removes the rows here that refer to it.
 */
export const tables = `
-- Who follows whom.
create table follows (
  member_id integer not null references members on delete cascade,
  target_id integer not null references members on delete cascade,
  is_favorite integer not null default 0,
  primary key (member_id, target_id)
) strict;
create index follow_targets on follows (target_id);

-- Where a member bowls: up to three centers, in the member's order.
create table member_centers (
  member_id integer not null references members on delete cascade,
  sort integer not null,
  center_id integer not null references centers on delete cascade,
  primary key (member_id, sort)
) strict;

-- One-to-one inquiries and their answers. The device is JSON.
create table inquiries (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  category text not null,
  title text not null,
  contents text not null,
  device text not null default '{}',
  written_at text not null,
  answer text,
  answered_at text,
  answerer text,
  seen_at text,
  deleted_at text
) strict;
create index inquiry_members on inquiries (member_id, written_at);
`;
