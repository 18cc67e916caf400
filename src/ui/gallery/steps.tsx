import { useState } from "react";

import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";

import { Base } from "../Base";

/** A form of several steps: the back button leaves it only from the first. */
export default function Steps() {
  const [step, setStep] = useState(1);
  useBackButton(() => setStep(step - 1), step > 1);
  return (
    <>
      <Base size={36} isBold>{`${step}단계`}</Base>
      <Base role="button" onPress={() => setStep(step + 1)} style={classes("text-underline")}>
        다음 단계
      </Base>
    </>
  );
}
