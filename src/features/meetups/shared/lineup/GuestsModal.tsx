/*
 * Edits the guests of a game as local rows and saves them all at one confirm. A row with a
 * `member` is updated on the server, one without is registered. `save` checks the rows, finds out
 * which earlier registrations got through, sends everything together and then tells the owner. Two
 * marks carry over between attempts: `sentName` for a registration that got no answer, and
 * `isUnreported` for guests that exist but that the owner has not been told of.
 */
import { type Ref, useState } from "react";
import { ScrollView, View } from "react-native";

import { wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { hasForbiddenWord } from "@/features/clubs/queries";
import { FORBIDDEN_WORD } from "@/features/clubs/shared/nickName";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import type { GameParams } from "../../types";
import { numberOf } from "../RecordParser";
import { GuestField } from "./GuestField";
import {
  adoptGuests,
  averageError,
  fieldsOf,
  type GuestErrors,
  type GuestRow,
  nameError,
  newRow,
  recordsOf,
  rowOf,
  rowsOf,
} from "./guestRows";
import { fetchMembers, registerGuests, updateGuest } from "./queries";
import type { Bowler, Guest } from "./types";

interface GuestsModalProps extends GameParams {
  ref?: Ref<SwitchingModalHandle>;
  defaultGuests: Bowler[];
  /** After a confirm has been saved. No other confirm is taken until its promise has ended. */
  updatedGuests: (created: Guest[], edited: Guest[], removed: Guest[]) => void | Promise<void>;
}

/** The errors of the first row that has any. */
async function firstRefusal(rows: GuestRow[]): Promise<Record<string, GuestErrors> | undefined> {
  // Rows are checked one by one and the walk ends at the first faulty one. The forbidden word
  // lookup is awaited just for names that `nameError` lets pass.
  for (const row of rows) {
    const name =
      nameError(row.name) ?? ((await hasForbiddenWord(row.name)) ? FORBIDDEN_WORD : undefined);
    const average = averageError(row.average);
    if (name ?? average) return { [row.id]: { name, average } };
  }
  return undefined;
}

/** Registers, renames and removes the guests of one game. Its owner hides it after a confirm. */
export function GuestsModal({ ref, defaultGuests, updatedGuests, ...ids }: GuestsModalProps) {
  const [rows, setRows] = useState(() => rowsOf(defaultGuests));
  /** Those that the server has, or may have by a registration without an answer. */
  const [removedRows, setRemovedRows] = useState<GuestRow[]>([]);
  const [errors, setErrors] = useState<Record<string, GuestErrors>>();

  // Compared as text because the owner builds a new array on each render; comparing references
  // would throw away typed text each time.
  const source = JSON.stringify(defaultGuests);
  const [builtFrom, setBuiltFrom] = useState(source);
  if (source !== builtFrom) {
    setBuiltFrom(source);
    // Unreported guests are kept since the owner's list may lack them. Other local rows, unsaved
    // ones included, give way to the new list.
    setRows([...rows.filter((row) => row.isUnreported), ...rowsOf(defaultGuests)]);
    setRemovedRows([]);
  }

  const newRows = rows.filter((row) => !row.member);
  const savedRows = rows.filter((row) => row.member);

  async function save() {
    const refusal = await firstRefusal(rows);
    setErrors(refusal);
    if (refusal) return;

    const all = [...rows, ...removedRows];
    // An unanswered registration may still have succeeded. The members are read again to match
    // such rows, so that a guest is not registered twice.
    const adopted = all.some((row) => row.sentName)
      ? adoptGuests(all, await fetchMembers(ids))
      : all;
    // The slices need `adoptGuests` to keep order and length: with 3 rows and 1 removed, the first
    // 3 are shown rows and the fourth is the removed one.
    const known = adopted.slice(0, rows.length);
    const existing = known.filter((row) => row.member);
    // What was typed into a removed row has passed no rule.
    const removed = recordsOf(
      adopted.slice(rows.length).flatMap(({ member }) => (member ? [rowOf(member)] : [])),
    );
    const registration = registerGuests(ids, known.filter((row) => !row.member).map(fieldsOf));
    // This handler only marks the rows; `registration` itself still rejects and fails the save
    // below.
    registration.catch((error: unknown) => {
      if (!wasAnswered(error)) setRows(known.map((row) => ({ ...row, sentName: row.name })));
    });
    const updates = [
      ...recordsOf(existing).map((guest) => updateGuest(ids, guest, "2")),
      ...removed.map((guest) => updateGuest(ids, guest, "0")),
    ];
    // Waits for every request to end, failed or not, so that none is still running when confirm
    // becomes available again.
    await Promise.allSettled([registration, ...updates]);

    // From here on the new guests exist, whatever else has failed: they must not be sent as new again.
    const registered = (await registration).map((guest) => ({
      ...rowOf(guest),
      isUnreported: true,
    }));
    const saved = [...registered, ...existing];
    // Stored before the updates can throw, so the next attempt finds the new guests with a
    // `member`.
    setRows(saved);
    await Promise.all(updates);

    setRows(saved.map((row) => ({ ...row, isUnreported: false })));
    setRemovedRows([]);
    // `saved` still has the marks that were just cleared in state, and they split created from
    // edited. A guest registered in an attempt whose update failed thus still counts as created in
    // the next.
    await updatedGuests(
      recordsOf(saved.filter((row) => row.isUnreported)),
      recordsOf(saved.filter((row) => !row.isUnreported)),
      removed,
    );
  }

  const confirm = useMutation({ mutationFn: save });

  function add() {
    // New rows stay above saved ones: A new, B saved gives A, the added row, B.
    if (!confirm.isPending) setRows([...newRows, newRow(), ...savedRows]);
  }

  function change(changed: GuestRow) {
    setRows(rows.map((row) => (row.id === changed.id ? changed : row)));
    if (errors?.[changed.id]) setErrors(undefined);
  }

  function remove(leaving: GuestRow) {
    if (confirm.isPending) return;
    // A missing score counts as 0, so it does not block the removal.
    if (numberOf(leaving.member?.score)) return flash("점수가 입력된 선수는 삭제할 수 없습니다.");
    setRows(rows.filter((row) => row !== leaving));
    // A row that was never sent can simply vanish; the others must be kept so that the next
    // confirm removes them on the server.
    if (leaving.member || leaving.sentName) setRemovedRows([...removedRows, leaving]);
  }

  return (
    <AcceptModal
      ref={ref}
      label="게스트 등록 / 수정"
      avoidKeyboard
      bodyStyles={classes("w-660 rounded-20")}
      cancelText="닫기"
      cancelBoldable={false}
      theme={palette.red}
      disabled={confirm.isPending}
      accept={() => confirm.mutate()}
    >
      <View style={classes("align-flex-end p-30")}>
        <Touch hitSlop={vw(20)} style={classes("flex-row align-center gap-8")} onPress={add}>
          <SmallIcon type="plus" fill={palette.blue} />
          <Base size={28} isBold color={palette.blue}>
            추가
          </Base>
        </Touch>
      </View>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        style={classes("h-520")}
        contentContainerStyle={classes("px-30")}
      >
        {rows.map((row) => (
          <GuestField
            key={row.id}
            guest={row}
            errors={errors?.[row.id]}
            editable={!confirm.isPending}
            onChange={change}
            remove={remove}
          />
        ))}
      </ScrollView>
    </AcceptModal>
  );
}
