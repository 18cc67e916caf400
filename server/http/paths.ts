/*
 * Keeps routes as lists of segments and finds the best one for a method and path. Adding rejects a
 * route that could not be told apart from an earlier one, and finding relies on this: it collects
 * the entries that match, then sorts them so that the one with the earliest literals comes first.
 */
import { refuse } from "../refusal.ts";

interface Entry<Route> {
  method: string;
  segments: string[];
  route: Route;
}

export interface Match<Route> {
  route: Route;
  params: Record<string, string | number>;
  rest: string;
}

const isParameter = (segment: string) => segment.startsWith(":") || segment === "*";
const isNumber = (name: string) => name === "id" || name.endsWith("Id");

/** Finds what answers a path. Literal segments win over parameters: "missions/new" over "missions/:id". */
export class PathTable<Route> {
  readonly #entries: Entry<Route>[] = [];

  add(method: string, path: string, route: Route): void {
    const segments = path.split("/").filter(Boolean);
    // Parameter names don't count: "missions/:id" and "missions/:missionId" both become
    // "GET/missions/:", so the second is refused.
    const shape = (entry: Omit<Entry<Route>, "route">) =>
      entry.method + entry.segments.map((part) => (isParameter(part) ? "/:" : `/${part}`)).join("");
    const duplicate = this.#entries.find((entry) => shape(entry) === shape({ method, segments }));
    if (duplicate)
      throw new Error(`${method} ${path} is already answered: ${duplicate.segments.join("/")}`);

    this.#entries.push({ method, segments, route });
  }

  find(method: string, path: string): Match<Route> | undefined {
    // Split first and decoded after, so that "a%2Fb" stays one part with a slash inside it.
    const parts = path.split("/").filter(Boolean).map(decode);
    const matches = this.#entries.flatMap((entry) => {
      const params = entry.method === method ? matchSegments(entry.segments, parts) : undefined;
      return params ? [{ ...entry, params }] : [];
    });
    // "missions/new" gives "00" and "missions/:missionId" gives "01"; the smaller string wins. Two
    // matches never share a mask, since their shapes would be equal too and add would have refused
    // the second.
    const parameterMask = (entry: { segments: string[] }) =>
      entry.segments.map((part) => (isParameter(part) ? "1" : "0")).join("");
    matches.sort((a, b) => (parameterMask(a) < parameterMask(b) ? -1 : 1));

    const [best] = matches;
    if (!best) return undefined;
    const rest = best.segments.at(-1) === "*" ? parts.slice(best.segments.length - 1) : [];
    return { route: best.route, params: best.params, rest: rest.join("/") };
  }
}

function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return refuse("주소를 확인해주세요.");
  }
}

function matchSegments(segments: string[], parts: string[]): Match<unknown>["params"] | undefined {
  const matchesWildcard = segments.at(-1) === "*" && parts.length >= segments.length;
  if (!matchesWildcard && segments.length !== parts.length) return undefined;

  const params: Match<unknown>["params"] = {};
  for (const [index, segment] of segments.entries()) {
    const part = parts[index] ?? "";
    if (segment === "*") break;
    if (!segment.startsWith(":")) {
      if (segment !== part) return undefined;
      continue;
    }
    const name = segment.slice(1);
    // Up to 15 digits stay exact as a JavaScript number. A value that fails only rules out this
    // entry, and others may still match.
    if (isNumber(name) && !/^\d{1,15}$/.test(part)) return undefined;
    params[name] = isNumber(name) ? Number(part) : part;
  }
  return params;
}
