/**
 * One SQL string creates the tables for members, their ways to sign in and the proofs of who they
 * are. Deleting a member by setting deleted_at keeps the row, and both unique indexes skip such
 * rows, so the e-mail and nickname become free again. E-mails clash whatever the case of their
 * ASCII letters, nicknames only when spelled alike. The key of social_accounts gives an account
 * one member at most, while a member may have several accounts. The cascades act when a member's
 * row is really removed, not when deleted_at is set. Strict tables reject values that don't fit a
 * column's type.
 */
export const tables = `
create table members (
  id integer primary key,
  email text not null,
  password_hash text,
  nick_name text not null,
  name text not null,
  picture text not null default '',
  gender text not null check (gender in ('male', 'female', '')),
  birth text not null,
  phone text not null,
  is_identified integer not null default 0,
  is_barred integer not null default 0,
  is_reporter integer not null default 0,
  is_tester integer not null default 0,
  is_disabled integer not null default 0,
  is_pro integer not null default 0,
  ref_code text not null unique,
  referrer_id integer references members,
  is_push integer not null default 1,
  is_chat integer not null default 1,
  is_chat_preview integer not null default 1,
  is_chat_invite integer not null default 1,
  is_followable integer not null default 1,
  sido text,
  gugun text,
  dong text,
  joined_at text not null,
  deleted_at text
) strict;
create unique index member_emails on members (lower(email)) where deleted_at is null;
create unique index member_nick_names on members (nick_name) where deleted_at is null;

-- Sign-ins at Apple, Google, Naver and Kakao.
create table social_accounts (
  provider text not null,
  account text not null,
  member_id integer not null references members on delete cascade,
  primary key (provider, account)
) strict;

-- Logins, by the hash of their token.
create table sessions (
  token text primary key,
  member_id integer not null references members on delete cascade,
  expires_at text not null
) strict;

-- What the certification page certified, whose profile editor asked for it, and whose sign-up or profile it went into.
create table identities (
  imp_uid text primary key,
  name text not null,
  gender text not null,
  birth text not null,
  phone text not null,
  site_key text not null,
  person_key text not null,
  certified_at text not null,
  looked_up_by integer references members on delete cascade,
  member_id integer references members on delete cascade
) strict;

create table email_codes (
  email text primary key,
  code text not null,
  sent_at text not null,
  verified_at text
) strict;

-- Mails that were sent. None leaves this server: the page /mailbox shows them.
create table mails (
  id integer primary key,
  email text not null,
  subject text not null,
  text text not null,
  link text,
  sent_at text not null
) strict;

-- Rights to set a new password, gone once used.
create table password_keys (
  key text primary key,
  member_id integer not null references members on delete cascade,
  made_at text not null
) strict;
`;
