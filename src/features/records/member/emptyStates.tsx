/*
 * Fills the clubs and friends tabs when their lists are empty, each time with a picture, a
 * sentence on what is missing and an underlined way to mend it. Both share the same text column
 * and differ in how much of the row can be pressed.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

const search: number = require("@/assets/club/search.png");

/**
 * The whole row is one button, picture included, so the underlined line inside is plain text.
 */
export function NoClubs() {
  return (
    <ScaleButton
      scale={0.98}
      style={classes("flex-row align-center gap-24 py-15")}
      onPress={() => navigate("ClubsSearch")}
    >
      <Picture source={search} style={classes("w-140 h-140 rounded-20")} />
      <Lines first="아직 소속된 클럽이 없네요.">
        <Base size={30} isBold wordBreak style={classes("text-underline")}>
          활동하고싶은 클럽을 찾아볼까요?
        </Base>
      </Lines>
    </ScaleButton>
  );
}

/**
 * Here only the underlined sentence is a button, and `hitSlop` widens its touch area beyond the
 * text.
 */
export function NoFriends() {
  return (
    <View style={classes("flex-row align-center gap-24 py-15")}>
      <Picture source={picture()} style={classes("w-120 h-120 rounded-60")} />
      <Lines first="팔로우한 친구가 없네요.">
        <ScaleButton hitSlop={8} onPress={() => navigate("FriendsIndex", { recommend: true })}>
          <Base size={30} isBold wordBreak color={palette.blue} style={classes("text-underline")}>
            클럽원과 친구들을 팔로우해보세요.
          </Base>
        </ScaleButton>
      </Lines>
    </View>
  );
}

/**
 * The second line comes in as children, because one caller passes text and the other a button.
 */
function Lines({ first, children }: { first: string; children: ReactNode }) {
  return (
    <View style={classes("flex gap-10")}>
      <Base size={30} isBold wordBreak>
        {first}
      </Base>
      {children}
    </View>
  );
}
