/**
 * Declares the tables of the rewards as one SQL text. Pins and coupons form the record of what was
 * handed out, and their unique `once` is what stops a second payout; in `pins` it may be null, for
 * entries that can repeat. `timer_tries` uses autoincrement, so the id of a deleted try is not
 * given out again and a `timer:{id}` key keeps its meaning. Rows that belong to a member go when
 * the member is deleted, whereas draws and tries do not cascade from their event. Dates and times
 * are text, compared as such, so they must keep one sortable format.
 */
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

-- The card draw ("lucky-draw") and the timer challenge ("second-challenge"), which has a target time.
create table daily_events (
  id integer primary key,
  kind text not null,
  title text not null,
  subtitle text not null,
  reward_type text not null,
  max_reward integer not null,
  target real,
  from_on text not null,
  to_on text not null
) strict;

-- Prizes of the card draw; one is paid once "pins" has "card:{uid}".
create table card_draws (
  uid text primary key,
  event_id integer not null references daily_events,
  member_id integer not null references members on delete cascade,
  reward integer not null,
  drawn_at text not null
) strict;
create index card_drawers on card_draws (member_id, event_id);

-- Tries of the timer challenge, stopped at so many hundredths of a second. Only a hit has a reward type,
-- "pin" or "coupon"; it is claimed once "pins" or "coupons" has "timer:{id}".
create table timer_tries (
  id integer primary key autoincrement,
  event_id integer not null references daily_events,
  member_id integer not null references members on delete cascade,
  stopped integer not null,
  reward_type text,
  made_at text not null
) strict;
create index timer_players on timer_tries (member_id, event_id, made_at);

-- The festival's wheel. "prizes" lists its fields clockwise from the top: title, weight and stock.
create table roulettes (
  id integer primary key,
  price integer not null,
  image text not null,
  prizes text not null,
  from_on text not null,
  to_on text not null
) strict;

-- Coupons of the partner shop that members have won; "once" names the cause ("roulette:1:7:2025-06-18").
create table coupons (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  title text not null,
  code text not null,
  once text not null unique,
  made_at text not null
) strict;

-- The partner shop's products. Categories: "01" today's best, "02" the mission tab's.
create table shop_products (
  id integer primary key,
  category text not null,
  name text not null,
  image text not null,
  price integer not null,
  sale_price integer not null
) strict;

-- Members who have linked their account with the shop; the key signs them in there.
create table shop_members (
  member_id integer primary key references members on delete cascade,
  shop_key text not null unique
) strict;

-- Attendance, one a day.
create table checkins (
  id integer primary key,
  member_id integer not null references members on delete cascade,
  made_on text not null,
  unique (member_id, made_on)
) strict;

-- The app's own goods. Cost is the list price, 0 for none; keywords is a list of ids.
create table goods (
  id integer primary key,
  name text not null,
  cost integer not null,
  price integer not null,
  image text not null,
  keywords text not null,
  hits integer not null default 0
) strict;
`;
