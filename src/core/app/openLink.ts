import { getActionFromState } from "@react-navigation/native";

import { LinkingConfig, stateOf } from "../navigation/links";
import { navigationRef } from "../navigation/navigate";
import { rootRoutes } from "./routes";

function registeredState(link: string | null) {
  const state = link ? stateOf(link) : undefined;
  const name = state?.routes.at(-1)?.name;
  return name !== undefined && Object.hasOwn(rootRoutes, name) ? state : undefined;
}

/** Where a link that started the app leads; without one the app opens on its first tab. */
export async function openingState() {
  return registeredState(await LinkingConfig.getInitialURL());
}

/** Goes where links lead that arrive while the app runs. */
export function followLinks(): () => void {
  return LinkingConfig.subscribe((link) => {
    const state = registeredState(link);
    const action = state && getActionFromState(state, LinkingConfig.config);
    if (action) navigationRef.dispatch(action);
  });
}
