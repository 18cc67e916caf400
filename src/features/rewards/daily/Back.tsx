import { useNavigation } from "@react-navigation/native";

import { classes } from "@/core/styles";
import { NewTab, type NewTabProps } from "@/ui/headers/NewTab";

/** The top bar that every screen of a daily event draws itself, on the screen's own colour. */
export function Back({ style, ...bar }: Omit<NewTabProps, "navigation">) {
  const navigation = useNavigation();
  return <NewTab navigation={navigation} style={[classes("bg-slate50"), style]} {...bar} />;
}
