/*
 * Draws the floating button of a competition's page according to the member's registration step.
 * ApplyPill covers the steps before payment, and "paid" gets a pill of its own that opens the
 * registration in a modal. The step has one kind at a time, so there is never more than one pill,
 * and "none" has no pill at all.
 */
import { useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Triangle } from "@/ui/icons/Triangle";

import { RegistModal } from "../registration/RegistModal";
import { ApplyPill, StatusPill } from "../shared/StatusPill";
import { useRegisterStep } from "../shared/useRegisterStep";
import type { League } from "../types";
import { isPreRegistOpen } from "./rules";

/** Offers the one next step of the member's registration. */
export function LeagueRegistButton({ league }: { league: League }) {
  const { id, preRegistStartAt, preRegistEndAt } = league;
  const step = useRegisterStep(id);
  const certification = useCertifications();
  const [isDetailOpen, setDetailOpen] = useState(false);

  function goToApply() {
    // Without certification, open() takes the place of the navigation, and the button has to be
    // pressed again to apply. ApplyPill calls this for a first application and for an unpaid one
    // alike.
    if (!certification.check()) return certification.open();
    const params = { competitionId: id, preRegistStartAt, preRegistEndAt };
    navigate(["LeagueNavigation", "Regist"], params);
  }

  // With "box-none" the empty space around the pill lets touches through to the page beneath.
  // Outside the pre-registration period the tooltip is false, which React does not draw; inside
  // it, ApplyPill shows it only for the step "apply".
  return (
    <View pointerEvents="box-none" style={classes("align-center pt-70 pb-150")}>
      <ApplyPill
        step={step}
        onApply={goToApply}
        tooltip={isPreRegistOpen(league, now()) && <PreRegistDueTooltip />}
      />
      {step.kind === "paid" && (
        <StatusPill text="신청내역 확인" look="w-280 bg-red" onPress={() => setDetailOpen(true)} />
      )}
      <RegistModal
        leagueId={id}
        visibleRegisterModal={isDetailOpen}
        setVisibleRegisterModal={setDetailOpen}
      />
    </View>
  );
}

/**
 * Hangs above the pill's right end, and takes no touches itself.
 */
function PreRegistDueTooltip() {
  return (
    <View pointerEvents="none" style={classes("absolute top-n65 right-n120")}>
      <View style={classes("w-272 h-72 rounded-36 bg-black flex-center")}>
        <Base isBold color={palette.white}>
          지정구 접수기간입니다!
        </Base>
      </View>
      <View style={classes("ml-36 mt-n2")}>
        <Triangle points="down" color={palette.black} />
      </View>
    </View>
  );
}
