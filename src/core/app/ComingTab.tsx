import { useRoute } from "@react-navigation/native";
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { TabIcon } from "@/ui/icons/tabs";

import { palette } from "../palette";
import { classes } from "../styles";

/** A tab whose feature does not stand yet. */
export function ComingTab() {
  const { name } = useRoute();
  return (
    <View style={classes("flex flex-center bg-white gap-24")}>
      <TabIcon name={name} focused={false} />
      <Base size={28} color={palette.gray200}>
        곧 만나요
      </Base>
    </View>
  );
}
