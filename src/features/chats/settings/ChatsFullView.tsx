import { StatusBar } from "expo-status-bar";
import { ScrollView } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes } from "@/core/styles";

import { MessageParser } from "../room/MessageParser";

/** The whole of a message that is too long for its bubble. */
export default function ChatsFullView({ route }: RootScreenProps<"ChatsFullView">) {
  return (
    <ScrollView style={classes("bg-light-sky")} contentContainerStyle={classes("px-30 py-35")}>
      <StatusBar style="dark" />
      {MessageParser.parse(route.params.message, "F")}
    </ScrollView>
  );
}
