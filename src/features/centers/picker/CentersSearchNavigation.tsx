import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { createStack } from "@/ui/createStack";
import { lazyScreen } from "@/ui/lazyScreen";

import type { CenterSearchRoutes } from "../routes";
import { Search } from "./Search";

const Stack = createStack<CenterSearchRoutes>({
  analyticsScreenPrefix: "Center",
  screens: {
    Search: { screen: Search },
    Create: { screen: lazyScreen(() => import("./Create")) },
  },
});

/** The centre picker: the search, and the form that requests a missing centre. */
export default function CentersSearchNavigation({
  route,
}: RootScreenProps<"CentersSearchNavigation">) {
  return <Stack params={route.params} />;
}
