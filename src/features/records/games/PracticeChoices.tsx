/*
 * Offers to edit or to delete a practice; editing leaves for another page, while deleting just
 * tells the parent, which asks for confirmation.
 */
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface PracticeChoicesProps {
  /** The practice record. */
  pgr_seq: string;
  close: () => void;
  /** Opens the confirmation. */
  onDelete: () => void;
}

/** What one can do with a practice of one's own. */
export function PracticeChoices({ pgr_seq, close, onDelete }: PracticeChoicesProps) {
  // Closes the sheet before navigating, so that it does not stay open over the edit page.
  function edit() {
    close();
    navigate("PracticesEdit", { pgr_seq });
  }

  return (
    <View style={classes("px-30 py-10")}>
      <Choice text="수정하기" onPress={edit} />
      <View style={classes("h-1 bg-gray100")} />
      <Choice text="삭제하기" onPress={onDelete} />
    </View>
  );
}

function Choice({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <ScaleButton
      scale={0.98}
      onPress={() => {
        // void marks the promise as deliberately not awaited: the action starts at once and does
        // not depend on the vibration.
        void haptics.selection();
        onPress();
      }}
      style={classes("h-120 flex-center")}
    >
      <Base size={30} isBold>
        {text}
      </Base>
    </ScaleButton>
  );
}
