/*
 * Shows which handicap inclusion the scores are typed by and lets those who may change it pick
 * another from a menu. It keeps no choice of its own: a pick goes up through `setHandiType`, and
 * the new value comes back as `inclusion`. The modal is opened and closed through its ref.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { HandicapInclusion, ClubHandicapSetting } from "@/features/clubs/types";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { MenuRow } from "@/ui/modals/MenuRow";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { inclusionLabels } from "../scoreboard/handicapKinds";
import { InclusionLine } from "../scoreboard/InclusionLine";
import { clubKinds } from "./kinds";

/**
 * The menu lists the choices in this order. `as const` keeps the literal types that
 * `inclusionLabels` and `pick` need.
 */
const inclusions = ["F", "T", "FM"] as const;

interface HandicapRowProps {
  inclusion: HandicapInclusion | null | undefined;
  setting: ClubHandicapSetting;
  /**
   * Governs the button alone. The modal is mounted either way, but nothing else here opens it.
   */
  canChange: boolean;
  setHandiType: (inclusion: HandicapInclusion) => void;
}

/** What the typed scores are to hold, over the legend of the dots beside the bowlers. */
export function HandicapRow({ inclusion, setting, canChange, setHandiType }: HandicapRowProps) {
  const picker = useRef<SwitchingModalHandle>(null);

  // Reports the pick even when it equals the current choice.
  function pick(picked: HandicapInclusion) {
    setHandiType(picked);
    picker.current?.setVisible(false);
  }

  // Only rows after the first get a top border, because index 0 is falsy. With no inclusion known,
  // no choice is red.
  return (
    <View style={classes("p-30 flex-row align-center")}>
      <View style={classes("flex")}>
        <InclusionLine
          inclusion={inclusion}
          kinds={clubKinds(setting).map(({ label, color }) => ({ label, color }))}
        />
      </View>
      {canChange && (
        <Touch
          aria-label="핸디 입력 방식"
          hitSlop={vw(24)}
          onPress={() => picker.current?.setVisible(true)}
        >
          <DefaultIcon type="setting" />
        </Touch>
      )}
      <Modal ref={picker} label="핸디 입력 방식">
        {inclusions.map((choice, index) => (
          <View key={choice} style={classes(index ? "border-top-2 border-gray400" : "")}>
            <MenuRow
              text={inclusionLabels[choice]}
              color={choice === inclusion ? palette.red : undefined}
              onPress={() => pick(choice)}
            />
          </View>
        ))}
      </Modal>
    </View>
  );
}
