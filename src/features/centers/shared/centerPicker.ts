import { goTo, navigationRef, push } from "@/core/navigation/navigate";
import { destinationOf } from "@/core/navigation/plan";
import { asReturned, useReturned } from "@/core/navigation/returned";

import type { PickedCenter } from "../types";
import { returnRoute, type CenterTo } from "./centerTo";

/**
 * Opens the picker. The centre comes back as the route parameter `center` of the form's own screen, in
 * a nested stack too: give that to `usePickedCenter`. Without `centerTo` it is a plain search.
 */
export function openCenterPicker(centerTo?: CenterTo): void {
  // Pushed, as another search may lie open further down; so a second tap has to be stopped here.
  if (navigationRef.getRootState()?.routes.at(-1)?.name === "CentersSearchNavigation") return;
  push("CentersSearchNavigation", { centerTo });
}

/** Calls `apply` once for each centre that the picker hands back, also for the same one again. */
export function usePickedCenter<Picked extends Pick<PickedCenter, "center_idx">>(
  center: Picked | undefined,
  apply: (center: Picked) => void,
): void {
  useReturned(center, apply);
}

/** Closes the picker and gives the centre to its form; false when there is no form to return to. */
export function returnCenter(centerTo: CenterTo | undefined, center: PickedCenter): boolean {
  // A copy, so that the form sees a change when the same centre is picked twice.
  const route = returnRoute(centerTo, asReturned({ ...center }));
  if (route) goTo(destinationOf(route.path, route.params), "returnTo");
  return route !== undefined;
}
