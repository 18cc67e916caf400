/*
 * Registers the two full product lists as screens, each under a header that takes its title from
 * the store slice of the same list. The screens load `ProductList` on demand; the headers belong
 * to this module and do not wait for it.
 */
import type { StackHeaderProps } from "@react-navigation/stack";

import type { RootRoutes } from "@/core/navigation/rootRoute";
import { useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { ProductListName } from "./lists";

/**
 * Neither route takes parameters. Mind the spelling: the route `TessavocategoryProducts` has a
 * small c where the component has a capital.
 */
interface ShopRoutes {
  TodaybestProducts: undefined;
  TessavocategoryProducts: undefined;
}

/**
 * Merges these routes into React Navigation's global list, by which its untyped hooks check route
 * names.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShopRoutes {}
  }
}

/** Titled as the shop names the list. */
function ListHeader({ list, navigation }: StackHeaderProps & { list: ProductListName }) {
  // Read through a selector, so the header is redrawn when the title in the store changes.
  const title = useAppSelector((state) => state[list].title);
  return <NewTab navigation={navigation} title={title} style={classes("bg-slate50")} />;
}

/**
 * `ProductList` has named exports only, so the chosen one is wrapped as a `default`.
 */
const listScreen = (name: "TodaybestProducts" | "TessavoCategoryProducts") =>
  lazyScreen(async () => ({ default: (await import("./ProductList"))[name] }));

export const shopRoutes: RootRoutes<keyof ShopRoutes> = {
  TodaybestProducts: {
    screen: listScreen("TodaybestProducts"),
    options: { header: (props) => <ListHeader {...props} list="maintessavolist" /> },
  },
  TessavocategoryProducts: {
    screen: listScreen("TessavoCategoryProducts"),
    options: { header: (props) => <ListHeader {...props} list="tessavolist" /> },
  },
};
