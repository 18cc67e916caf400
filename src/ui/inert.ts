import { Platform, type ViewProps } from "react-native";

/** Props of a view that is drawn but out of sight: no touch, Tab key or screen reader reaches into it. */
export function inert(isInert: boolean): ViewProps {
  const props: ViewProps & { inert?: boolean } = { "aria-hidden": isInert };
  if (Platform.OS === "web") props.inert = isInert;
  else props.pointerEvents = isInert ? "none" : "auto";
  return props;
}
