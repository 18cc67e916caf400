/*
 * Tells who won a draw, or asks for patience when there is no winner to show. The hook owns the
 * state: a caller starts the request with `getWinners` and passes `resultModal` to the dialog,
 * which opens when the answer is in. Whether the list is empty decides between the two texts.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { useMutation } from "@/core/mutation";
import { classes, vh } from "@/core/styles";
import type { Id } from "@/core/wire";

import type { DrawWinner } from "../types";
import { DrawNotice, NoticeLine } from "./DrawNotice";
import { fetchDrawWinners } from "./queries";

interface DrawResultModalProps {
  isVisible: boolean;
  close: () => void;
  modalType: "wait" | "announce";
  winners: DrawWinner[];
}

/** The winners of a closed draw, or the request to wait for them. */
export function DrawResultModal({ modalType, winners, ...notice }: DrawResultModalProps) {
  if (modalType === "wait")
    return (
      <DrawNotice {...notice} title="🎳 당첨자가 곧 발표됩니다.">
        <NoticeLine>조금만 기다려주세요.</NoticeLine>
      </DrawNotice>
    );

  // The height is capped so that a long list scrolls inside the dialog instead of stretching it.
  // Rows are keyed by index because winners carry no id here.
  return (
    <DrawNotice {...notice} title="🎳 축하합니다. SMS를 확인하세요~">
      <ScrollView style={{ maxHeight: vh(600) }}>
        {winners.map(({ name, phone }, index) => (
          <View key={index} style={classes("flex-row justify-center gap-20 py-4")}>
            <NoticeLine>{name}</NoticeLine>
            <NoticeLine>{phone}</NoticeLine>
          </View>
        ))}
      </ScrollView>
    </DrawNotice>
  );
}

/** Loads a draw's winners, then opens `DrawResultModal`; a failure counts as not drawn yet. */
export function useDrawWinners() {
  const [winners, setWinners] = useState<DrawWinner[]>([]);
  const [isVisible, setVisible] = useState(false);
  const loading = useMutation({
    // The catch makes `onSuccess` run after a rejection too, with an empty list; without it the
    // dialog would stay shut.
    mutationFn: (id: Id) => fetchDrawWinners(id).catch(() => []),
    onSuccess(answer) {
      setWinners(answer);
      setVisible(true);
    },
  });

  const resultModal: DrawResultModalProps = {
    isVisible,
    // Closing only hides the dialog. The winners stay in state, so its text does not switch to the
    // waiting one as it goes away.
    close: () => setVisible(false),
    modalType: winners.length > 0 ? "announce" : "wait",
    winners,
  };
  return { getWinners: (id: Id) => loading.mutate(id), isLoading: loading.isPending, resultModal };
}
