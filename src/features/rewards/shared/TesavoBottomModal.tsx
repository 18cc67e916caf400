/*
 * Shows the bottom sheet that asks for consent before the accounts are linked. It holds no state:
 * visibility, closing and agreeing all come from the caller, and the agree button does no more
 * than call `goTessavo`. The terms rows and the close button dismiss the sheet through the same
 * callback, while the browse link opens the shop's page and leaves the sheet's state alone.
 */
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { BottomModal } from "@/ui/modals/BottomModal";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { LinkDrawing } from "../shop/LinkDrawing";
import { BOWLING_MAIN_PAGE } from "./shopUrls";

/**
 * `radius` is handed on as it is, so leaving it out leaves the choice to `BottomModal`.
 */
interface TesavoBottomModalProps {
  isShowTessavoJoinBottomModal: boolean;
  closeTessavoModal: () => void;
  goTessavo: () => void;
  radius?: number;
  agreeText?: string;
  /** Offers a visit of the shop without linking. */
  canBrowse?: boolean;
}

/**
 * `as const` keeps each `type` a literal instead of a plain string, so the Terms route receives
 * its exact type. The value is also the row's key and must stay unique.
 */
const terms = [
  { type: "use", text: "이용약관" },
  { type: "privacy", text: "개인정보 처리방침" },
] as const;

/** Asks for the consent to link the account with the partner shop; `useShopLink` drives it. */
export function TesavoBottomModal({
  isShowTessavoJoinBottomModal,
  closeTessavoModal,
  goTessavo,
  radius,
  agreeText = "동의하고 연동하기",
  canBrowse = true,
}: TesavoBottomModalProps) {
  // The content has a fixed height of 904 with its parts spread over it, so leaving out the browse
  // link widens the gaps and does not shrink the sheet.
  return (
    <BottomModal
      isVisible={isShowTessavoJoinBottomModal}
      onCancel={closeTessavoModal}
      radius={radius}
      label="테사벤 연동"
    >
      <View style={classes("h-904 px-50 pt-56 pb-40 justify-space-between")}>
        <Base size={38} isBold role="heading" style={classes("lh-52")}>
          {"토브린 계정으로\n간편하게 테사벤을 이용하세요."}
        </Base>
        <LinkDrawing />
        <View>
          {terms.map(({ type, text }) => (
            <Pressable
              key={type}
              role="button"
              style={classes("h-76 flex-row align-center justify-space-between")}
              onPress={() => {
                // Closed before navigating, since nothing else here would dismiss the sheet and it
                // would still be open when the terms come up.
                closeTessavoModal();
                navigate("Terms", { type, accept: false });
              }}
            >
              <Base size={32}>{text}</Base>
              <SmallIcon type="arrow-right" size={14} fill={palette.gray700} />
            </Pressable>
          ))}
        </View>
        <View style={classes("flex-row justify-space-between")}>
          <SheetButton text="닫기" width={223} color="#DADDE2" onPress={closeTessavoModal} />
          <SheetButton text={agreeText} width={372} color={palette.blue} onPress={goTessavo} />
        </View>
        {canBrowse && (
          <Touch
            hitSlop={vw(16)}
            style={classes("align-self-center")}
            onPress={() => void links.open(BOWLING_MAIN_PAGE)}
          >
            <Base size={26} color={palette.gray200} style={classes("text-underline")}>
              연결없이 테사벤 구경가기
            </Base>
          </Touch>
        )}
      </View>
    </BottomModal>
  );
}

interface SheetButtonProps {
  text: string;
  width: number;
  color: string;
  onPress: () => void;
}

/**
 * The width becomes part of a class name, so 223 gives "w-223". The colour is a style instead,
 * because callers pass colour values and not class names; standing later in the array, it would
 * also win over a background set by the classes.
 */
function SheetButton({ text, width, color, onPress }: SheetButtonProps) {
  return (
    <ScaleButton
      style={[classes(`w-${width} h-110 rounded-30 flex-center`), { backgroundColor: color }]}
      onPress={onPress}
    >
      <Base size={32} isBold color={palette.white}>
        {text}
      </Base>
    </ScaleButton>
  );
}
