/**
 * Defines the tables for market keywords, polls and their answers. The key of poll_answers allows
 * one answer per member and poll. Rows go with their member or poll, but center_id has no such
 * cascade. Questions are JSON in a text column, which poll/apply searches with json_each.
 */
export const tables = `
-- Words that a member wants to be told about when they turn up on the market.
create table market_keywords (
  id integer primary key autoincrement,
  member_id integer not null references members on delete cascade,
  keyword text not null
) strict;
create index market_keyword_members on market_keywords (member_id);

-- Surveys, and the questions of the reporter application.
create table polls (
  id integer primary key,
  kind text not null check (kind in ('survey', 'reporter')),
  title text not null,
  description text not null,
  questions text not null
) strict;

-- Answers by the id of their question: a list of the ids of choices, and texts.
create table poll_answers (
  poll_id integer not null references polls on delete cascade,
  member_id integer not null references members on delete cascade,
  center_id integer references centers,
  answers text not null,
  primary key (poll_id, member_id)
) strict;
`;
