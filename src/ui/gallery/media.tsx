import { useState } from "react";
import { Pressable, View } from "react-native";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "../Base";
import { Picture } from "../media/Picture";
import { Picture as Expo } from "../media/PictureExpo";

export default function Media() {
  const [mode, setMode] = useState("");
  const Shown = mode === "img" ? Picture : Expo;
  return (
    <View>
      {["img", "expo", "off"].map((m) => <Pressable key={m} onPress={() => setMode(m)}><Base>{"mode-" + m}</Base></Pressable>)}
      {(mode === "img" || mode === "expo") && <View key={mode} style={classes("flex-row flex-wrap")}>{Array.from({ length: 300 }, (_, i) => <Shown key={i} source={asset("club/400x400.jpg") + "?" + (i % 10)} style={classes("w-60 h-60")} />)}</View>}
    </View>
  );
}
