/*
 * Draws a row of chips that scrolls sideways, one for each board it is given, and marks the one
 * whose id equals chosenId. It keeps no choice of its own: a tap hands the whole board to onPress,
 * and the parent decides what is chosen next.
 */
import { ScrollView } from "react-native";

import { classes } from "@/core/styles";
import { Chip } from "@/ui/fields/Chip";

import { chipLabel } from "./rules";

interface BoardChipsProps<Board extends { id: unknown }> {
  boards: readonly Board[];
  /**
   * Compared with ===, so the text "3" would not mark a board whose id is the number 3.
   */
  chosenId: Board["id"] | undefined;
  onPress: (board: Board) => void;
}

export function BoardChips<Board extends { id: unknown; name: string }>({
  boards,
  chosenId,
  onPress,
}: BoardChipsProps<Board>) {
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={classes("px-30 py-20 gap-12")}
    >
      {boards.map((board) => (
        <Chip
          key={String(board.id)}
          label={chipLabel(board.name)}
          isChosen={board.id === chosenId}
          onPress={() => onPress(board)}
        />
      ))}
    </ScrollView>
  );
}
