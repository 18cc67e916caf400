import type { StackNavigationOptions } from "@react-navigation/stack";

import { classes } from "@/core/styles";
import { NewTab } from "@/ui/headers/NewTab";

/** A header in the colour of the page under it. */
export const paleHeader: StackNavigationOptions = {
  header: ({ navigation, options }) => (
    <NewTab navigation={navigation} title={options.title} style={classes("bg-sky100")} />
  ),
};
