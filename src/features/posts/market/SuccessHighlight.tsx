/*
 * Confirms a bought highlight and names the pins it cost. It only displays: the parent decides
 * when it shows and what follows `accept`.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

interface SuccessHighlightProps {
  isVisible: boolean;
  /**
   * The parent passes 0 while it has no price, so this is always a number that can be formatted.
   */
  needBluepin: number;
  accept: () => void;
}

export function SuccessHighlight({ isVisible, needBluepin, accept }: SuccessHighlightProps) {
  return (
    <SimpleAcceptModal
      isVisible={isVisible}
      title="✨형광펜 제목긋기"
      accept={{ text: "확인", bgColor: "bg-black", onPress: accept }}
    >
      <Base size={28} isBold style={classes("text-center lh-42 mt-20")}>
        {"내 글의 제목에\n형광펜이 적용되었어요."}
      </Base>
      <Base size={28} style={classes("text-center mt-16")}>
        (소모핀:{" "}
        <Base size={28} color={palette.blue}>
          {KrCurrency(needBluepin)}
        </Base>
        pin)
      </Base>
    </SimpleAcceptModal>
  );
}
