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

/** The options as they are by now, with what the member had chosen of those that are still to be had. */
export const keepChoice = (latest: Options, changed?: Options): LeagueGroupOption[] =>
  latest.map((option) => {
    const earlier = changed?.find(({ id }) => id === option.id);
    return earlier ? { ...option, active: earlier.active && !option.disabled } : option;
  });

export const chosenIds = (options: Options): number[] =>
  options.filter(({ id, active }) => active && id).map(({ id }) => Number(id));
