/** The ids in a route's parameters by their kind: `{ club: "7" }`. */
type RouteIds = Map<string, string>;

/**
 * Which kinds of id tell two routes of one name apart; for a route that isn't listed, all of its own do.
 * A stack that shows one thing belongs here: it then takes that id from the screen it is opened at.
 */
const identifiedBy: Record<string, readonly string[] | undefined> = {
  CentersNavigation: ["center"],
  ClubsNavigation: ["club"],
  AdminNavigation: ["club"],
  BoardsNavigation: ["club", "board", "post"],
  GamesNavigation: ["club", "game"],
  MeetupNavigation: ["club", "game"],
  LeagueNavigation: ["league"],
  PostsNavigation: ["board", "post"],
  // There is only one of each: their ids say what to do in it.
  ChatsIndex: [],
  Festival: [],
};

/** Only one of these is open at a time: navigating to another one closes it, and all above it. */
export const isExclusive = (name: string) => name === "PostsNavigation";

const synonyms: Record<string, string | undefined> = {
  competitionId: "league",
  pgr_seq: "practice",
};

/** `club_idx: "7"`, `clubId: 7` and `club: { id: 7 }` all name club 7. */
function readId([name, value]: [string, unknown]): [kind: string, id: string] | undefined {
  if (typeof value === "object" && value && "id" in value) return [name, String(value.id)];
  if (typeof value !== "string" && typeof value !== "number") return undefined;
  const kind = synonyms[name] ?? /^(.+)(?:_idx|Idx|Id)$/.exec(name)?.[1];
  return kind === undefined ? undefined : [kind, String(value)];
}

export function idsOf(route: { name: string; params?: object }): RouteIds {
  const kinds = identifiedBy[route.name];
  const ids = Object.entries(route.params ?? {}).map(readId);
  return new Map(
    ids.filter((id) => id !== undefined).filter(([kind]) => kinds?.includes(kind) ?? true),
  );
}

/** Those parameters of a screen that also identify the stack around it. */
export function idParamsFor(stack: string, params: object = {}): object {
  const kinds = identifiedBy[stack] ?? [];
  return Object.fromEntries(
    Object.entries(params).filter((param) => kinds.includes(readId(param)?.[0] ?? "")),
  );
}

/** Whether a key of the cache is about what a route shows, as far as its innermost id tells. */
export function isAbout(route: { name: string; params?: object }, queryKey: readonly unknown[]) {
  const id = [...idsOf(route).values()].at(-1);
  return id === undefined || queryKey.some((part) => String(part) === id);
}

export function conflict(a: RouteIds, b: RouteIds): boolean {
  return [...a].some(([kind, id]) => b.has(kind) && b.get(kind) !== id);
}

/** Whether both have an id of the same kind, or neither has any. */
export function areComparable(a: RouteIds, b: RouteIds): boolean {
  return a.size + b.size === 0 || [...a.keys()].some((kind) => b.has(kind));
}
