/*
 * Offers the highlight to the author of a new post. Accepting closes this sheet and opens the
 * purchase after a pause; dismissing only closes it.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TitledBottomModal } from "@/ui/modals/TitledBottomModal";

/** In milliseconds: the purchase sheet comes when this one has gone. */
const NEXT_SHEET_DELAY = 400;

interface SuggestHighlightProps {
  isVisible: boolean;
  close: () => void;
  openBuyModal: () => void;
}

export function SuggestHighlight({ isVisible, close, openBuyModal }: SuggestHighlightProps) {
  function accept() {
    // Has to run before the timer fires, since the parent's `close` sets the same step that
    // `openBuyModal` sets.
    close();
    setTimeout(openBuyModal, NEXT_SHEET_DELAY);
  }

  return (
    <TitledBottomModal
      isVisible={isVisible}
      title="내 글을 더 적극적으로 알려보세요!"
      content={() => (
        <View style={classes("gap-6")}>
          <Base size={28}>내 글의 제목이 형광펜으로 반짝입니다.</Base>
          <Base size={28}>형광펜의 색상은 랜덤 노출됩니다.</Base>
        </View>
      )}
      confirm={{ text: "형광펜 제목긋기", style: "w-520 bg-blue", onPress: accept }}
      close={close}
    />
  );
}
