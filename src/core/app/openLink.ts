import { destinationOfLink, LinkingConfig } from "../navigation/links";
import { goTo, navigationRef, openRoutes } from "../navigation/navigate";
import { afterDialogs } from "../navigation/openDialogs";
import { routeOf } from "../navigation/plan";
import { isAbout } from "../navigation/routeIds";
import { queryClient } from "../query";
import { afterSignIn } from "./expiredLogin";
import { rootRoutes } from "./routes";

function registeredDestination(link: string | null) {
  const to = link ? destinationOfLink(link) : undefined;
  return to && Object.hasOwn(rootRoutes, to.name) ? to : undefined;
}

/** Where a link that started the app leads; without one the app opens on its first tab. */
export async function openingState() {
  const to = registeredDestination(await LinkingConfig.getInitialURL());
  return to && { routes: [routeOf(to)] };
}

function follow(link: string): void {
  const to = registeredDestination(link);
  if (!to) return;
  const arrive = () => {
    const wasOpen = openRoutes().some(({ name }) => name === to.name);
    goTo(to, "link");
    // A link often tells of a change, and an open screen shows what was before.
    if (!wasOpen) return;
    void queryClient.invalidateQueries({ predicate: ({ queryKey }) => isAbout(to, queryKey) });
  };
  afterSignIn(() => afterDialogs(arrive));
}

/**
 * Goes where links lead that arrive while the app runs. One that comes before the first screen, as from
 * the notification that started the app, waits for it.
 */
export function followLinks(): void {
  LinkingConfig.subscribe((link) => {
    if (navigationRef.isReady()) return follow(link);
    const stop = navigationRef.addListener("ready", () => {
      stop();
      follow(link);
    });
  });
}
