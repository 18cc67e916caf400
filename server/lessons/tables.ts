/**
 * Holds the schema of the lessons as one SQL text. A lesson has packages, a registration takes one
 * package rather than a lesson, and the proposed dates hang on the registration. Deleting a lesson
 * takes its packages along, but lesson_regs has no cascade, so with foreign keys enforced a
 * package that somebody registered for blocks the deletion. Deleting a registration removes its
 * dates. Because of autoincrement, the id of a deleted registration is not given out again, so an
 * old reference can't end up at a newer one.
 */
export const tables = `
-- A teacher's offer. Its days are written "MONDAY,FRIDAY".
create table lessons (
  id integer primary key,
  teacher_id integer not null references members,
  center_id integer not null references centers,
  style_id integer not null,
  title text not null,
  description text not null default '',
  cover text not null default '',
  days text not null default ''
) strict;

-- Packages. The sale price counts only while is_sale.
create table lesson_products (
  id integer primary key,
  lesson_id integer not null references lessons on delete cascade,
  lesson_count integer not null,
  price integer not null,
  sale_price integer,
  is_sale integer not null default 0,
  is_fee_included integer not null default 0
) strict;

-- Registrations. One counts as "paid" once its order is.
create table lesson_regs (
  id integer primary key autoincrement,
  product_id integer not null references lesson_products,
  member_id integer not null references members,
  state text not null default 'request' check (state in ('request', 'accept'))
) strict;

-- The dates that the teacher has proposed.
create table lesson_times (
  id integer primary key,
  reg_id integer not null references lesson_regs on delete cascade,
  starts_at text not null,
  note text not null default '',
  is_confirmed integer not null default 0,
  is_done integer not null default 0
) strict;

-- Credits are positive, debits negative. With voucher_id (its paid order) a row is spent from that
-- voucher, and is no part of the member's cash.
create table lesson_cash (
  id integer primary key,
  member_id integer not null references members,
  voucher_id integer references orders,
  order_id integer references orders,
  amount integer not null,
  description text not null default '',
  memo text not null default '',
  made_at text not null
) strict;
`;
