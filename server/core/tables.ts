/**
 * Holds the SQL that creates these tables, as one string; without "if not exists", it fails where
 * a table is already there. Strict tables refuse values of the wrong type, and times are text, so
 * sorting by them follows their spelling. Where foreign keys are enforced, deleting a member takes
 * along phones, notices and watched advertisements, but is refused while an order names the
 * member. An order's `code` is unique and required, which is why `createOrder` inserts a random
 * one until the id is known. In `gateway` a code may repeat, one row for each attempt, and
 * `imp_uid` tells them apart.
 */
export const tables = `
-- What an operator has changed; a setting without a row has the value its feature gives it.
create table settings (
  key text primary key,
  value text not null
) strict;

create table regions (
  id integer primary key,
  sido text not null,
  gugun text not null,
  dong text not null,
  latitude real not null,
  longitude real not null
) strict;
create index region_names on regions (sido, gugun);

-- Lists of pictures: of a post, a comment, a center, a center's information, an application,
-- an inquiry or a mission.
create table files (
  id integer primary key,
  owner text not null,
  owner_id integer not null,
  path text not null,
  name text not null,
  sort integer not null
) strict;
create index file_owners on files (owner, owner_id, sort);

-- Phones that take pushes.
create table push_devices (
  token text primary key,
  member_id integer not null references members on delete cascade
) strict;

-- Every notice sent. Kinds: news, game, chat (never in the inbox), keyword, club-yes, club-no,
-- center-yes, center-hold. The last four pop up on the home tab until they were shown.
create table pushes (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  kind text not null,
  ref_id integer,
  text text not null,
  link text not null,
  sent_at text not null,
  read_at text,
  shown_at text
) strict;
create index push_inboxes on pushes (member_id, sent_at);

-- Pictures with a link. A club's own pop-up names the club.
create table banners (
  id integer primary key,
  location text not null,
  club_id integer,
  title text not null,
  image text not null,
  link text not null,
  buttons text not null default '[]',
  sort integer not null default 0,
  views integer not null default 0,
  clicks integer not null default 0
) strict;

-- Advertisements watched to the end, as their network reports them.
create table ad_views (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  action text not null,
  once text not null unique,
  seen_at text not null
) strict;

-- Everything paid in won, and what ref_id names: league (registration), final (entry), lesson
-- (registration), voucher (product), pins. Refunds: request, accept, complete, reject.
create table orders (
  id integer primary key,
  code text not null unique,
  member_id integer not null references members,
  kind text not null,
  ref_id integer,
  name text not null,
  price integer not null,
  made_at text not null,
  paid_at text,
  method text,
  imp_uid text unique,
  refund_state text,
  refund_price integer,
  refund_at text,
  refund_done_at text
) strict;

-- The payment company's own book. States: paid, failed, cancelled.
create table gateway (
  imp_uid text primary key,
  code text not null,
  amount integer not null,
  state text not null,
  made_at text not null
) strict;
`;
