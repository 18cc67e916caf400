/** The fields in which `after` differs from `before`. */
export const changesOf = <Fields extends object>(before: Fields, after: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(after).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(Reflect.get(before, name)),
    ),
  ) as Partial<Fields>;

/**
 * What a form that saves a whole record must send: what this member has changed since it was `opened`,
 * over the record as it is `stored` by now. Others may have changed the rest meanwhile. Fields that make
 * sense only `together`, as the lines of an address do, are one change. What was `sent` without an answer
 * may be stored, so a field that was put back since is changed as well.
 */
export function mergeEdits<Fields extends object>(
  versions: { opened: Fields; edited: Fields; stored: Fields; sent?: Fields },
  together: readonly (readonly (keyof Fields)[])[] = [],
): Fields {
  const { opened, edited, sent = opened } = versions;
  const changes = { ...changesOf(opened, edited), ...changesOf(sent, edited) };
  for (const names of together) {
    if (!names.some((name) => name in changes)) continue;
    for (const name of names) changes[name] = edited[name];
  }
  return { ...versions.stored, ...changes };
}

interface Lists {
  /** As it was opened, and as it was sent or held since. */
  own: string[][];
  edited: string[];
  stored: string[];
}

/** The list as it was edited; if others have changed it meanwhile, theirs with the same changes. */
export function mergeLists({ own, edited, stored }: Lists): string[] {
  if (own.some((list) => list.join() === stored.join())) return edited;
  const isChanged = (entry: string) =>
    own.some((list) => list.includes(entry) !== edited.includes(entry));
  return [
    ...stored.filter((entry) => edited.includes(entry) || !isChanged(entry)),
    ...edited.filter((entry) => isChanged(entry) && !stored.includes(entry)),
  ];
}
