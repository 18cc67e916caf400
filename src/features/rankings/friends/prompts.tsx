/*
 * Fills the friends box when there is no list to show. A guest is led to signing in or
 * registering, and a member with too few rows to the friends page. Both prompts end with an empty
 * ScaleBar, which is positioned absolutely and so doesn't push the centred content aside.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { BallAndPins, EmptyFriends } from "../drawings";
import { ScaleBar } from "./Scale";

export function LoginPrompt() {
  // Both buttons open the same navigator; the `register` parameter tells them apart. The heading
  // is a string in braces because plain JSX text would not turn \n into a line break.
  return (
    <View style={classes("flex flex-center")}>
      <BallAndPins />
      <Base size={30} isBold style={classes("mt-44 text-center lh-42")}>
        {"로그인하고\n친구와 나의 랭킹을 확인해보세요."}
      </Base>
      <ScaleButton
        style={classes("w-300 h-80 mt-44 rounded-40 border-2 border-blue flex-center")}
        onPress={() => navigate("AuthNavigation")}
      >
        <Base size={28} isBold>
          로그인
        </Base>
      </ScaleButton>
      <Touch
        hitSlop={vw(20)}
        style={classes("mt-30")}
        onPress={() => navigate("AuthNavigation", { register: true })}
      >
        <Base color={palette.blue}>회원가입</Base>
      </Touch>
      <ScaleBar />
    </View>
  );
}

export function FollowPrompt() {
  // Friends shows this for a single row as well as for none.
  return (
    <View style={classes("flex flex-center")}>
      <EmptyFriends />
      <Base size={30} isBold style={classes("mt-40")}>
        랭킹전 친구가 없습니다.
      </Base>
      <Touch
        hitSlop={vw(20)}
        style={classes("mt-24")}
        onPress={() => navigate("FriendsIndex", { recommend: true })}
      >
        <Base isBold color={palette.blue} style={classes("text-center text-underline lh-38")}>
          {"우리 클럽원과 추천친구를\n팔로우해보세요!"}
        </Base>
      </Touch>
      <ScaleBar />
    </View>
  );
}
