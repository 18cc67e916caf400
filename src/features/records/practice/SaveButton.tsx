/*
 * Enables saving by what the current mode needs and shows the number of picked lane games. It
 * watches the form itself, so typing redraws this button and not the whole page.
 */
import { type Control, useFormState, useWatch } from "react-hook-form";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SubmitButton } from "@/ui/fields/SubmitButton";

import { hasTypedGames, type PracticeFields } from "./form";
import type { EntryMode } from "./useGameEntry";

interface SaveButtonProps {
  control: Control<PracticeFields>;
  mode: EntryMode;
  isSaving: boolean;
  onPress: () => void;
}

/** Saves the games of the current entry mode. */
export function SaveButton({ control, mode, isSaving, onPress }: SaveButtonProps) {
  // Added to the height and the inner padding alike, so the button fills the strip at the screen's
  // bottom edge while its text stays above it.
  const { bottom } = useSafeAreaInsets();
  const { isValid } = useFormState({ control });
  const [record, lpsData] = useWatch({ control, name: ["record", "lpsData"] });
  // Lane games need one pick. Typed games need a valid form and must also pass `hasTypedGames`, as
  // empty fields alone break no rule.
  const isReady = mode === "lps" ? lpsData.length > 0 : isValid && hasTypedGames(record);

  return (
    <SubmitButton
      submit={onPress}
      disabled={!isReady || isSaving}
      isSubmitting={isSaving}
      isValid
      validColors={isReady ? palette.red : palette.dark100}
      style={{ height: vw(110) + bottom }}
      buttonStyle={{ paddingBottom: bottom }}
    >
      <Base size={32} isBold color={palette.white}>
        저장{mode === "lps" && lpsData.length > 0 && `(${lpsData.length})`}
      </Base>
    </SubmitButton>
  );
}
