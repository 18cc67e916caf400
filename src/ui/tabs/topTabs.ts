import type {
  MaterialTopTabBarProps,
  MaterialTopTabNavigationOptions,
} from "@react-navigation/material-top-tabs";

type TabRoute = MaterialTopTabBarProps["state"]["routes"][number];

export function labelOfTab({ name }: TabRoute, options: MaterialTopTabNavigationOptions = {}) {
  return typeof options.tabBarLabel === "string" ? options.tabBarLabel : (options.title ?? name);
}

/** Tells the navigator of the press, and goes to the tab unless a listener objects. */
export function pressTab(
  navigation: MaterialTopTabBarProps["navigation"],
  { key, name, params }: TabRoute,
  isSelected: boolean,
): void {
  const event = navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
  if (!isSelected && !event.defaultPrevented) navigation.navigate(name, params);
}
