/** The fields in which `after` differs from `before`. */
export const changesOf = <Fields extends object>(before: Fields, after: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(after).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(Reflect.get(before, name)),
    ),
  ) as Partial<Fields>;

/**
 * What a form that saves a whole record must send: what this member has changed since it was `opened`,
 * over the record as it is `stored` by now. Others may have changed the rest meanwhile.
 */
export const mergeEdits = <Fields extends object>(versions: {
  opened: Fields;
  edited: Fields;
  stored: Fields;
}): Fields => ({ ...versions.stored, ...changesOf(versions.opened, versions.edited) });
