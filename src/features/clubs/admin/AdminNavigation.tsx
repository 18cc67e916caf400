/*
 * Hosts the administration screens of one club and, above them, the greeting for a club just
 * founded. Both are steered by the route's parameters, of which only `club_idx` is handed on to
 * the stack; without a usable id nothing is drawn.
 */
import type { RootRoute } from "@/core/navigation/rootRoute";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { lazyScreen } from "@/ui/lazyScreen";

import { Admin } from "./Admin";
import { ClubWelcomeModal } from "./ClubWelcomeModal";
import type { AdminParams } from "./routes";

const screens: Record<string, RootRoute> = {
  Admin: { screen: Admin, options: { headerShown: false } },
  AdminHandi: { screen: lazyScreen(() => import("./policy/AdminHandi")) },
  AdminAver: { screen: lazyScreen(() => import("./policy/AdminAver")) },
};

const Stack = createStack({ analyticsScreenPrefix: "Club", screens });

export default function AdminNavigation({ route }: { route: { params?: Partial<AdminParams> } }) {
  const { club_idx, created, unauth } = route.params ?? {};
  const clubId = parseId(club_idx);
  // Members 7 and 9 give the key "7,9"; a different list changes it and remounts the stack.
  if (!clubId) return null;
  // New members start the administration afresh; the greeting outlives that, so it shows once.
  const key = unauth?.map(({ clubmb_idx }) => clubmb_idx).join();
  return (
    <>
      <Stack key={key} ids={{ clubId }} params={{ club_idx }} />
      <ClubWelcomeModal isVisible={created === true} />
    </>
  );
}
