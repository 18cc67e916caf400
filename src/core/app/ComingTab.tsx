/*
 * Draws a placeholder with the icon of the tab it stands in, a heading and two lines of text.
 */
import { useRoute } from "@react-navigation/native";
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { TabIcon } from "@/ui/icons/tabs";

import { palette } from "../palette";
import { classes } from "../styles";

/** A tab whose feature does not stand yet. */
export function ComingTab() {
  // The icon follows the name of the route, so the same component can serve more than one tab
  // without props.
  const { name } = useRoute();
  return (
    <View style={classes("flex flex-center bg-white px-60 pb-60")}>
      <View style={classes("w-200 h-200 rounded-200 flex-center bg-sky100 mb-50")}>
        <TabIcon name={name} focused size={96} color={palette.blue} />
      </View>
      <Base role="heading" size={36} isBold>
        곧 만나요
      </Base>
      <Base size={28} color={palette.gray200} style={classes("mt-20 text-center lh-42")}>
        {"더 즐거운 볼링을 위해\n열심히 준비하고 있어요."}
      </Base>
    </View>
  );
}
