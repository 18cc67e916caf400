/*
 * Shows the buttons that fit the user's standing in the club. An applicant sees a waiting pill,
 * someone outside gets a join button, and a manager gets the way to the admin screens. Joining
 * runs from ClubRegistButton through sign-in, for guests, or else to the form in ClubRegistModal.
 * The pill and the join button exclude each other, as both depend on one level.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useAuth } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { memberSummaryQuery } from "../queries";
import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";
import { ClubRegistModal } from "./ClubRegistModal";
import { signInToJoin } from "./joinForm";

const PILL = "w-130 h-60 rounded-30 flex-center";

/** What the user can do about membership: ask to join, wait, or manage the club. */
export function ClubPermission({ club }: { club: Club }) {
  // ClubRegistButton is rendered at every level and told through canJoin whether to show its
  // button. Rendering it only for outsiders would unmount the form along with the button.
  const level = levelIn(club);
  return (
    <View style={classes("flex-row gap-8")}>
      {level === LEVEL.applicant && (
        <View style={classes(`${PILL} bg-gray200`)}>
          <Label text="가입대기" />
        </View>
      )}
      <ClubRegistButton clubId={club.id} canJoin={level === LEVEL.out} />
      {club.my?.isManager && <ClubManageButton clubId={club.id} />}
    </View>
  );
}

/** Its form outlives the button, which goes as soon as the request shows in the club's record. */
function ClubRegistButton({ clubId, canJoin }: { clubId: number; canJoin: boolean }) {
  // A guest is sent to sign in and the form stays closed. The modal is rendered only with a user,
  // because it fills its fields from that user when it mounts.
  const { state, user } = useAuth();
  const [visible, setVisible] = useState(false);
  return (
    <>
      {canJoin && (
        <ScaleButton
          style={classes(`${PILL} bg-blue`)}
          onPress={() => (state === "guest" ? signInToJoin(clubId) : setVisible(true))}
        >
          <Label text="가입" />
        </ScaleButton>
      )}
      {user && (
        <ClubRegistModal
          clubId={clubId}
          user={user}
          visible={visible}
          setVisible={setVisible}
          registered={() => flash("가입 신청이 완료되었습니다.")}
        />
      )}
    </>
  );
}

function ClubManageButton({ clubId }: { clubId: number }) {
  // The double negation in front of `wait` matters: a bare 0 would be handed to React Native as a
  // child, and it cannot render a number outside a text. With 0 waiting or no summary yet there is
  // no dot.
  const { data: summary } = useQuery(memberSummaryQuery(clubId));
  return (
    <ScaleButton
      style={classes(`${PILL} bg-dark100`)}
      onPress={() => navigate(["ClubsNavigation", "AdminNavigation"], { club_idx: String(clubId) })}
    >
      <Label text="관리" />
      {!!summary?.wait && (
        <View
          testID="waiting-requests"
          style={classes("position-absolute top-0 right-0 w-12 h-12 rounded-6 bg-red")}
        />
      )}
    </ScaleButton>
  );
}

function Label({ text }: { text: string }) {
  return (
    <Base size={24} isBold color={palette.white}>
      {text}
    </Base>
  );
}
