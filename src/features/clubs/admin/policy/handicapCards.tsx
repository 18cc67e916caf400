/*
 * Draws the cards of the handicap policy, each with a switch and with sliders that are disabled
 * while the switch is off. A card keeps no policy of its own: it reads its kind from the policy
 * and sends one small change per gesture, which comes back through the policy prop. The senior
 * card has two sliders and adds a table worked out from the values they show.
 */
import { type ReactNode, useRef } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { chunk } from "@/core/utils/lists";
import { Base } from "@/ui/Base";
import { Slider, useSliderValue } from "@/ui/fields/Slider";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Switch } from "@/ui/switches/Switch";
import { Touch } from "@/ui/Touch";

import type { HandicapPolicy } from "../../types";
import { PolicyCard } from "./pieces";
import { CAPPED_KINDS, OLDEST_START_AGE, seniorSteps } from "./rules";
import type { CappedKind, HandicapChange } from "./types";

interface CardProps {
  policy: HandicapPolicy;
  /**
   * A change carries the kind and one field beside it. withChange picks the branch by which field
   * is present, so two values in one change would lose one of them.
   */
  onChange: (change: HandicapChange) => void;
}

const textColor = (isOn: boolean) => (isOn ? palette.black : palette.gray700);
const valueColor = (isOn: boolean) => (isOn ? palette.blue : palette.gray700);

interface HeadProps {
  name: string;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /** Follows the name. */
  children?: ReactNode;
}

/**
 * The children stand inside the text of the name, so a limit reads on in the same line. The switch
 * gets its label from the name alone.
 */
function Head({ name, isOn, onSwitch, children }: HeadProps) {
  return (
    <View style={classes("h-56 flex-row align-center justify-space-between")}>
      <Base size={30} color={textColor(isOn)}>
        {name}
        {children}
      </Base>
      <Switch
        aria-label={`${name} 적용`}
        size="sm"
        reverse
        theme={palette.red}
        value={isOn}
        onChange={onSwitch}
      />
    </View>
  );
}

/**
 * The kind is a key of both CAPPED_KINDS and the policy. For "handicapPro" the switch reads
 * policy.handicapPro, while the slider reads policy.rules.proLimit and runs from -20 to 0.
 */
export function ClubHandicap({ type, policy, onChange }: CardProps & { type: CappedKind }) {
  const { name, rule, min, max } = CAPPED_KINDS[type];
  const isOn = policy[type];
  // The change names the kind and not the rule; withChange looks the rule up in CAPPED_KINDS
  // again.
  const points = useSliderValue(policy.rules[rule], (limit) => onChange({ limit, type }));
  return (
    <PolicyCard isOff={!isOn}>
      <Head name={name} isOn={isOn} onSwitch={(active) => onChange({ active, type })}>
        {" "}
        <Base size={30} isBold color={valueColor(isOn)}>
          {points.shown}
        </Base>
        점
      </Head>
      <Slider label={`${name} 점수`} min={min} max={max} disabled={!isOn} {...points.slider} />
    </PolicyCard>
  );
}

/**
 * Stands apart from ClubHandicap because this kind has two rules, a start age and a highest score,
 * and so no entry in CAPPED_KINDS.
 */
export function ClubSeniorHandicap({ policy, onChange }: CardProps) {
  const type = "handicapSenior";
  const isOn = policy[type];
  const table = useRef<SwitchingModalHandle>(null);
  // Age and score go out as separate changes with different fields, so the queue gives them
  // different keys and neither waits for the other.
  const age = useSliderValue(policy.rules.seniorStartAge, (seniorStartAge) =>
    onChange({ seniorStartAge, type }),
  );
  const points = useSliderValue(policy.rules.maxSeniorScore, (maxSeniorScore) =>
    onChange({ maxSeniorScore, type }),
  );

  // The sentence and the table both take the shown values of the sliders, so the table fits the
  // sentence even before a change is saved.
  return (
    <PolicyCard isOff={!isOn}>
      <Head name="시니어" isOn={isOn} onSwitch={(active) => onChange({ active, type })} />
      <View style={classes("flex-row align-center justify-space-between my-8")}>
        <Base wordBreak color={textColor(isOn)}>
          <Base color={valueColor(isOn)}>{`${age.shown}세부터 최대 ${points.shown}점`}</Base>
          까지 부여됩니다.
        </Base>
        <Touch
          disabled={!isOn}
          hitSlop={vw(16)}
          style={[
            classes("w-100 h-50 rounded-12 border-2 flex-center"),
            { borderColor: valueColor(isOn) },
          ]}
          onPress={() => table.current?.setVisible(true)}
        >
          <Base size={22} color={valueColor(isOn)}>
            표확인
          </Base>
        </Touch>
      </View>
      <Slider
        label="시니어 시작 나이"
        min={50}
        max={OLDEST_START_AGE}
        unit="세"
        filled="right"
        disabled={!isOn}
        {...age.slider}
      />
      <Slider label="시니어 최대 점수" min={0} max={20} disabled={!isOn} {...points.slider} />
      <Modal ref={table} label="시니어 핸디 표" bodyStyles={classes("w-600")}>
        <SeniorTable startAge={age.shown} mostPoints={points.shown} />
      </Modal>
    </PolicyCard>
  );
}

/**
 * Four cells of w-150 fill the w-600 body of the modal, so the three widths have to change
 * together.
 */
const COLUMNS = 4;

function SeniorTable({ startAge, mostPoints }: { startAge: number; mostPoints: number }) {
  // From 65 with up to 6 points in 2026, the first cell is age 65, born "62", 1 point, and the
  // last is age 70, born "57", 6 points, marked as holding for older members. That makes a row of
  // four and a row of two. With 0 points there are no cells. A start at 70 with 20 points ends at
  // age 80 after 11 cells, with none marked.
  const steps = seniorSteps(startAge, mostPoints, now().getFullYear());
  const rows = chunk(steps, COLUMNS);
  // The first row has no top border and the first column no left one, so lines run between cells
  // and not around the table.
  return (
    <View style={classes("nh-150")}>
      {rows.map((cells, row) => (
        <View key={row} style={classes(`flex-row border-gray100 border-top-${row ? 2 : 0}`)}>
          {cells.map(({ age, born, points, isLast }, column) => (
            <View
              key={age}
              style={classes(
                `w-150 h-150 flex-center border-gray100 border-left-${column ? 2 : 0}`,
              )}
            >
              <Base isBold>
                {age}세 {isLast && <Base>이후</Base>}
              </Base>
              <Base size={22} color={palette.gray200}>{`${born}년생`}</Base>
              <Base size={26} isBold color={palette.blue}>{`${points}점`}</Base>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}
