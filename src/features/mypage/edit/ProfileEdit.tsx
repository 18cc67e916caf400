/*
 * Lays out the profile editor as a column of cards that save on their own, so there is no common
 * submit. The page holds the logout and shares it between its own confirm dialog and the
 * certification card. Withdrawal leads straight to its page, whereas logging out asks first.
 */
import { useRef } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { logoutEverywhere } from "../logout";
import { CertificationUserInfo } from "./CertificationUserInfo";
import { NickNameEdit } from "./NickNameEdit";
import { UserHandicap } from "./UserHandicap";
import { UserLocation } from "./UserLocation";

/** Identity, nickname, places and handicap of the member, each saved by itself. */
export default function ProfileEdit() {
  const user = useMemberGuard();
  const logoutModal = useRef<SwitchingModalHandle>(null);

  // The certification card calls this from its own dialog too, so it must also work while
  // logoutModal is closed.
  function logoutRequest() {
    logoutEverywhere();
    logoutModal.current?.setVisible(false);
    navigate("Main");
  }

  // Without a member nothing is drawn. This matters for the nickname field, which copies its
  // starting value when it mounts and would not pick up a name that came later.
  if (!user) return null;

  return (
    <>
      <FormPage
        style={classes("bg-slate50")}
        contentContainerStyle={classes("px-30 pt-10 pb-100 gap-30")}
      >
        <CertificationUserInfo user={user} logoutRequest={logoutRequest} />
        <NickNameEdit committed={user.nick_name} />
        <UserLocation />
        <UserHandicap user={user} />
        <View style={classes("flex-row justify-flex-end")}>
          <TextLink text="회원탈퇴" onPress={() => navigate("Withdrawal")} />
          <TextLink text="로그아웃" onPress={() => logoutModal.current?.setVisible(true)} />
        </View>
      </FormPage>
      <AcceptModal
        ref={logoutModal}
        withLogoMessage="로그아웃 하시겠습니까?"
        accept={logoutRequest}
      />
    </>
  );
}

function TextLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touch style={classes("h-80 px-20 justify-center")} onPress={onPress}>
      <Base size={26} color={palette.stone700} style={classes("text-underline")}>
        {text}
      </Base>
    </Touch>
  );
}
