/*
 * Offers registration from a post by first finding the competition it announces. The member's step
 * for that competition decides which buttons appear: the apply button gets the step itself, while
 * a paid registration adds its details and, where there is one, a way to the club. Applying
 * requires a passed certification check and otherwise leads to the profile by way of a prompt.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { navigate, push } from "@/core/navigation/navigate";
import { useCertifications } from "@/core/prompts/useCertifications";
import { classes } from "@/core/styles";
import type { Signal } from "@/core/utils/signal";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Fading } from "@/ui/lists/Fading";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { postCompetitionQuery } from "./queries";
import { RegistModal } from "../registration/RegistModal";
import { ApplyPill, StatusPill } from "./StatusPill";
import { useRegisterStep } from "./useRegisterStep";

interface LeagueRegistProps {
  postId: Id;
  isScrolling: Signal<boolean>;
}

/** The registration button of a post, if that announces a competition. */
export function LeagueRegist({ postId, isScrolling }: LeagueRegistProps) {
  const { data: competitionId } = useQuery(postCompetitionQuery(postId));
  // Nothing is drawn until the id is known, so the hooks in Buttons can rely on having one.
  return competitionId ? <Buttons {...{ competitionId, isScrolling }} /> : null;
}

function Buttons(props: { competitionId: number; isScrolling: Signal<boolean> }) {
  const { competitionId, isScrolling } = props;
  const step = useRegisterStep(competitionId);
  const certification = useCertifications();
  // One value for both dialogs, so they cannot be open together; undefined means that neither is.
  const [sheet, setSheet] = useState<"details" | "identity">();
  // False unless the step is paid. The ternary further down matters: with `&&`, an id of 0 would
  // be rendered as bare text, which React Native does not accept outside a Text.
  const clubId = step.kind === "paid" && step.status.clubId;

  function apply() {
    // The competition may lie open below the post, which must stay.
    if (certification.check()) push(["LeagueNavigation", "Regist"], { competitionId });
    else setSheet("identity");
  }

  function goToCertify() {
    // Closed before leaving, or the prompt would still be open on the way back from the profile.
    setSheet(undefined);
    navigate("ProfileEdit");
  }

  // The buttons show while nothing scrolls. Only `get` is replaced in the copied signal, so a
  // reading of true from `isScrolling` becomes false for `shown`, and the other members stay those
  // of the original.
  return (
    <>
      <Fading
        shown={{ ...isScrolling, get: () => !isScrolling.get() }}
        duration={100}
        style={classes("flex-row gap-20")}
      >
        <ApplyPill step={step} onApply={apply} />
        {step.kind === "paid" && (
          <StatusPill
            text="신청내역 확인"
            look="nw-200 px-24 bg-red"
            onPress={() => setSheet("details")}
          />
        )}
        {clubId ? (
          <StatusPill
            text="대회홈 바로가기"
            look="w-280 bg-blue"
            onPress={() => navigate("ClubsNavigation", { club_idx: String(clubId) })}
          />
        ) : null}
      </Fading>
      <RegistModal
        leagueId={competitionId}
        visibleRegisterModal={sheet === "details"}
        setVisibleRegisterModal={(isOpen) => setSheet(isOpen ? "details" : undefined)}
      />
      <SimpleAcceptModal
        isVisible={sheet === "identity"}
        title="본인인증을 해주세요!"
        accept={{ text: "본인인증 하기", bgColor: "bg-red", onPress: goToCertify }}
        close={() => setSheet(undefined)}
      >
        <Base size={30} style={classes("text-center lh-46")}>
          {"본인인증 후\n참가신청이 가능합니다."}
        </Base>
      </SimpleAcceptModal>
    </>
  );
}
