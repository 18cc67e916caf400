/*
 * Shows a member's round picture in a white frame, with the nickname beside it.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset, picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { SummaryUser } from "./types";

/** Whose diary it is. */
export function Profile({ user }: { user: SummaryUser }) {
  // A missing or empty picture is replaced by the default one before anything is requested. A real
  // one is asked for with a width of 300, though its box is 116 design units wide. A long nickname
  // is held to one line.
  return (
    <View style={classes("flex-row align-center gap-24 px-10")}>
      <View style={classes("p-6 rounded-80 bg-white shadow2")}>
        <Picture
          isUrgent
          source={user.picture ? asset(user.picture, { w: 300 }) : picture()}
          fallback={picture()}
          style={classes("w-116 h-116 rounded-58")}
        />
      </View>
      <Base size={48} isBold wordBreak numberOfLines={1} color={palette["dark-blue"]}>
        {user.nickName}
      </Base>
    </View>
  );
}
