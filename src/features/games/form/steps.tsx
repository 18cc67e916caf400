/*
 * Draws the fields of the two form steps, without holding values of their own: what is shown comes
 * from the form's values, and each change goes back through onChange as a partial record. The
 * first step can also be filled from the club's most recent game, and sends the user to another
 * screen to pick a centre. The second offers its numbers as ready-made choices.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { openCenterPicker } from "@/features/centers/shared/centerPicker";
import { useRecentGame } from "@/features/meetups/queries";
import {
  DetailsField,
  FieldError,
  FormHead,
  PushSwitch,
  ScheduleFields,
  type CheckedFieldsProps,
} from "@/features/meetups/shared/GameFields";
import { recentValues } from "@/features/meetups/shared/gameForm";
import { Material } from "@/ui/fields/Material";
import { Picker } from "@/ui/fields/Picker";

import { MOST_GAMES } from "./rules";

export function GameBasicForm(props: CheckedFieldsProps) {
  const { values, errors, isSubmitted, onChange } = props;
  const { club_idx, game_idx } = values;
  const recent = useRecentGame({ club_idx });

  function getLatestData() {
    recent.mutate(undefined, {
      onSuccess(game) {
        // Without a titled game to copy from, the form stays as it is.
        if (!game?.title) return;
        const { game_type, fee, game_number, limit_member } = game;
        // The four fields named here come after the shared ones and win over them. Fields that
        // neither part contains keep what the user has entered.
        onChange({ ...recentValues(game), game_type, fee, game_number, limit_member });
      },
    });
  }

  // A game_idx means that a stored game is being edited, and this decides which route the picker
  // is given. The ids go along as that route's parameters.
  const pickCenter = () =>
    openCenterPicker({
      navigate: game_idx ? "GamesEdit" : "GamesCreate",
      params: { club_idx, game_idx },
    });

  // The fee turns invalid before submitting only if it was typed and then cleared, which leaves
  // "". An untouched fee is undefined and stays neutral until the step is submitted, and the error
  // text waits for that in both cases.
  return (
    <>
      <FormHead kind="정모" onLoad={getLatestData} />
      <ScheduleFields {...props} centerPlaceholder="상주 볼링장 선택" onPickCenter={pickCenter} />
      <View>
        <Material
          label="회비 (Ex. 정회원 10,000원 / 준회원 21,000원 / 게스트 22,000원)"
          labelSize={24}
          fontSize={30}
          height={88}
          value={values.fee ?? ""}
          invalid={Boolean(errors.fee) && (isSubmitted || values.fee === "")}
          onChangeText={(fee) => onChange({ fee })}
        />
        <FieldError isShown={isSubmitted} error={errors.fee} />
      </View>
    </>
  );
}

/**
 * Counts from 1, with values as strings: countUpTo(2, "게임") gives "1게임" with "1" and "2게임" with
 * "2". The pickers therefore pass their current value through String, so that a stored number 2
 * finds its choice.
 */
const countUpTo = (last: number, unit: string) =>
  Array.from({ length: last }, (_, index) => ({
    label: `${index + 1}${unit}`,
    value: String(index + 1),
  }));

const gameNumbers = countUpTo(MOST_GAMES, "게임");
/**
 * No limit is an ordinary value, "999", put ahead of 1 to 99, so it is saved and validated like
 * any other number.
 */
const limits = [{ label: "무제한", value: "999" }, ...countUpTo(99, "명")];

export function GameAdditionalForm({ values, errors, isSubmitted, onChange }: CheckedFieldsProps) {
  return (
    <>
      <View>
        <Picker
          placeholder="게임"
          items={gameNumbers}
          value={String(values.game_number ?? "")}
          onChange={(game_number) => onChange({ game_number })}
        />
        <FieldError isShown={isSubmitted} error={errors.game_number} />
      </View>
      <View>
        <Picker
          placeholder="참석인원"
          items={limits}
          value={String(values.limit_member ?? "")}
          onChange={(limit_member) => onChange({ limit_member })}
        />
        <FieldError isShown={isSubmitted} error={errors.limit_member} />
      </View>
      <DetailsField values={values} onChange={onChange} placeholder="상세 안내" hint="(선택)" />
      <View style={classes("mt-auto")}>
        <PushSwitch values={values} onChange={onChange} />
      </View>
    </>
  );
}
