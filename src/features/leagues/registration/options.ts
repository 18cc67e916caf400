import type { LeagueGroupOption } from "../types";

type Options = readonly LeagueGroupOption[];

/** A second tap on the chosen main group leaves none. */
export const toggleMain = (options: Options, tapped: LeagueGroupOption): LeagueGroupOption[] =>
  options.map((option) => ({ ...option, active: option === tapped && !option.active }));

export const toggleAdditional = (
  options: Options,
  tapped: LeagueGroupOption,
): LeagueGroupOption[] =>
  options.map((option) => (option === tapped ? { ...option, active: !option.active } : option));

export const chosenIds = (options: Options): number[] =>
  options.filter(({ id, active }) => active && id).map(({ id }) => Number(id));
