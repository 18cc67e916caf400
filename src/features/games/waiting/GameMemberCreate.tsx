/*
 * Keeps a list of draft people in state, shows one card for each and posts them together. A card
 * passes its edits up as functions from the present row to the next, so a keystroke and a late
 * server answer both apply to the newest row and not to the one they started from. Each card asks
 * the server about its name and birth date by itself, while saving runs the form's own checks.
 * Both leave their messages in the row, and a message in any row disables the button.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type ScrollView, View } from "react-native";
import Animated from "react-native-reanimated";

import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { PersonCard } from "@/features/clubs/shared/PersonCard";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { leave } from "@/ui/headers/back";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import type { GameIds } from "../types";
import { useCheckMember, useCreateGameMembers } from "./queries";
import { changeRow, emptyRow, getValid, personOf, validateRow, withOutcome } from "./rules";
import type { CreateMember } from "./types";

type Change = (row: CreateMember) => CreateMember;

/** Enters people without an account, as members of the club who take part in this game. */
export default function GameMemberCreate() {
  const navigation = useNavigation();
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  const inset = useBottomInset();
  const page = useRef<ScrollView>(null);
  // The id given last. It only grows, so a removed row's id never returns and a new card can't
  // take over an old card's state through its key: after rows 1, 2 and 3, with 3 removed, the next
  // one is 4.
  const lastId = useRef(1);
  const [rows, setRows] = useState([emptyRow(1)]);
  const create = useCreateGameMembers(ids);
  const isValid = getValid(rows);

  function addMember() {
    setRows([...rows, emptyRow(++lastId.current)]);
    // The new card is not laid out yet when this function returns, so scrolling at once would stop
    // at the old end.
    setTimeout(() => page.current?.scrollToEnd({ animated: true }), 200);
  }

  // An answer that arrives for a row removed meanwhile matches no id and changes nothing.
  const onChangeMember = (id: number, change: Change) =>
    setRows((all) => all.map((row) => (row.id === id ? change(row) : row)));

  const onRemoveMember = (id: number) => setRows((all) => all.filter((row) => row.id !== id));

  function save() {
    // The result is used directly below because `rows` keeps its old value until the next render.
    // A message from the server survives this check, so a refused row stops the save as well.
    const checked = rows.map(validateRow);
    setRows(checked);
    if (!getValid(checked)) return;
    // The request may end after the user has moved on. Without the focus check, `leave` would act
    // while another screen is in front.
    create.mutate(checked, { onSuccess: () => navigation.isFocused() && leave(navigation) });
  }

  const footer = (
    <View style={[classes("px-30 pt-10 gap-20"), { paddingBottom: inset + vw(30) }]}>
      <ScaleButton
        style={classes("align-self-flex-end h-80 px-36 rounded-40 flex-center bg-white shadow")}
        onPress={addMember}
      >
        <Base size={28} isBold>
          + 추가
        </Base>
      </ScaleButton>
      <SubmitButton
        isValid
        validColors={isValid ? palette.blue : palette.gray500}
        disabled={!isValid}
        isSubmitting={create.isPending}
        submit={save}
        style={classes("h-100 rounded-20 overflow-hidden")}
      >
        <Base size={30} isBold color={palette.white}>
          저장하기
        </Base>
      </SubmitButton>
    </View>
  );

  return (
    <View style={classes("flex bg-gray400")}>
      <FormPage ref={page} contentContainerStyle={classes("p-30 gap-30")} footer={footer}>
        {rows.map((row) => (
          <GameMemberCreateCard
            key={row.id}
            ids={ids}
            row={row}
            onChange={(change) => onChangeMember(row.id, change)}
            onRemove={row.id === 1 ? undefined : () => onRemoveMember(row.id)}
          />
        ))}
      </FormPage>
    </View>
  );
}

interface CardProps {
  ids: GameIds;
  row: CreateMember;
  onChange: (change: Change) => void;
  /**
   * Absent for row 1, so the first card stays and the list never becomes empty.
   */
  onRemove?: () => void;
}

function GameMemberCreateCard({ ids, row, onChange, onRemove }: CardProps) {
  const { memberName, birth, error } = row;
  const check = useCheckMember(ids);

  // `onChange` is a new function on every render. As an effect event this can call the latest one
  // without being a dependency, which would otherwise send a question on each render.
  const ask = useEffectEvent((asked: { memberName: string; birth: string }) =>
    check.mutate(asked, {
      // `asked` goes along with the answer. After typing 김하 and then 김하늘, the answer about 김하
      // meets a row with another name and is dropped.
      onSuccess: (message) => onChange((present) => withOutcome(present, asked, message)),
    }),
  );
  // Runs when the card appears, still with empty fields, and then on each change of name or birth
  // date. The other fields of the row do not trigger it.
  useEffect(() => ask({ memberName, birth }), [memberName, birth]);

  // Only the start is given; the card slides in from the left to its normal place and opacity.
  const entrance = { from: { opacity: 0, transform: [{ translateX: -vw(360) }] } };
  return (
    <Animated.View style={{ animationName: entrance, animationDuration: 300 }}>
      <PersonCard
        tick="animated"
        person={personOf(row)}
        messages={[error.memberName, error.birth, error.message]}
        onChange={(change) => onChange((present) => changeRow(present, change))}
        onRemove={onRemove}
      />
    </Animated.View>
  );
}
