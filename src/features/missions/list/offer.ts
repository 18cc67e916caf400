/** The mission after the one offered last; after the last one, or an unlisted one, the first. */
export function nextOffer<Mission extends { id: number }>(
  missions: readonly Mission[],
  lastView: Mission | null,
): Mission | undefined {
  return missions[missions.findIndex(({ id }) => id === lastView?.id) + 1] ?? missions[0];
}
