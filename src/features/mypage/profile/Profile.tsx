/*
 * Lays out the member's own page: picture, names, referral code, points, post counts, settings and
 * version. The user comes from `useMemberGuard` once, and the parts get what they need of it as
 * props, so a change of the user in the session flows down from here. Post counts and haptics are
 * the exception, read by the parts themselves.
 */
import { ScrollView, View } from "react-native";

import { appVersion } from "@/core/config";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes, vw } from "@/core/styles";
import { copyText } from "@/core/utils/copyText";
import { BluepinInfo } from "@/features/rewards/shared/BluepinInfo";
import { buildNumber } from "@/platform/phone";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { Avatar } from "./Avatar";
import { Settings } from "./Settings";
import { UserPosts } from "./UserPosts";

/** The member's own page. */
export default function Profile() {
  const user = useMemberGuard();
  const inset = useBottomInset();
  // Comes after both hooks, since React needs the same hooks in the same order on each render,
  // with or without a user.
  if (!user) return null;

  // The empty box at the left is as wide as the pencil button at the right, which keeps the
  // picture in the middle of the row. The bottom padding adds the inset so that the version can
  // scroll clear of the screen's edge. Push consent arrives as a flag, and anything but "T" counts
  // as off.
  return (
    <ScrollView
      style={classes("bg-slate50")}
      contentContainerStyle={[classes("px-30 pt-10 gap-30"), { paddingBottom: inset + vw(60) }]}
      showsVerticalScrollIndicator={false}
    >
      <View style={classes("flex-row justify-space-between align-flex-start")}>
        <View style={classes("w-100")} />
        <Avatar stored={user.picture} />
        <ScaleButton
          aria-label="프로필 수정"
          scale={1.2}
          style={classes("w-100 h-90 flex-center")}
          onPress={() => navigate("ProfileEdit")}
        >
          <DefaultIcon type="pencil" size={vw(44)} />
        </ScaleButton>
      </View>
      <UserName user={user} />
      <ReferenceCode code={user.ref_code} />
      <BluepinInfo goToHistory canCharge />
      <UserPosts />
      <Settings acceptsPush={user.is_push === "T"} />
      <VersionInfo />
    </ScrollView>
  );
}

/**
 * Both names are cut to one line, and they share a baseline because their sizes differ, 40 against
 * 28.
 */
function UserName({ user }: { user: AuthUser }) {
  return (
    <View style={classes("align-center gap-8")}>
      <View style={[classes("flex-row gap-8 xw-660"), { alignItems: "baseline" }]}>
        <Base size={40} isBold wordBreak numberOfLines={1}>
          {user.member_name}
        </Base>
        <Base size={28} wordBreak numberOfLines={1}>
          {user.nick_name}
        </Base>
      </View>
      <Base size={26} color={palette.stone700} style={classes("text-center")}>
        {user.email}
      </Base>
    </View>
  );
}

/**
 * The copied text is the code exactly as drawn, and the toast text is handed to `copyText` along
 * with it.
 */
function ReferenceCode({ code }: { code: string }) {
  function copyRefCode() {
    void copyText(code, "복사되었습니다.");
  }

  return (
    <View style={classes("flex-row flex-center gap-14")}>
      <Base size={28}>추천코드</Base>
      <Base size={28} isBold color={palette.red}>
        {code}
      </Base>
      <ScaleButton
        hitSlop={10}
        style={classes("h-48 px-22 rounded-24 bg-black flex-center")}
        onPress={copyRefCode}
      >
        <Base color={palette.white}>복사</Base>
      </ScaleButton>
    </View>
  );
}

/**
 * Each dot of the version gets a space after it: version "1.2.3" with build 45 reads "1. 2. 3
 * (45)".
 */
function VersionInfo() {
  return (
    <View style={classes("align-flex-end px-20 gap-6")}>
      <Base color={palette.stone700}>버전정보</Base>
      <Base color={palette.stone700}>{`${appVersion.replaceAll(".", ". ")} (${buildNumber})`}</Base>
    </View>
  );
}
