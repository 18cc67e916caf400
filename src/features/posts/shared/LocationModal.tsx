/*
 * Builds a bottom sheet from a title, a map drawing with a short explanation, and one button. It
 * keeps no state, so after `cancel` or `confirm` it stays up until the owner changes `isVisible`.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, ring } from "@/ui/icons/shapes";
import { BottomModal } from "@/ui/modals/BottomModal";

import { SheetButton } from "./SheetButton";

const TITLE = "나의 관심지역을 설정해주세요.";

const foldedMap = "M18 62L47 54L83 62L112 54L124 114L87 123L43 114L6 123Z";
/**
 * The round top is an arc of radius 30 about (65, 37), the same centre that the white ring below
 * uses. Moving one means moving the other.
 */
const marker = "M65 94C52 78 35 60 35 37A30 30 0 0 1 95 37C95 60 78 78 65 94Z";
/**
 * The second area is the middle panel of the map. Its four corners are also corners of
 * `foldedMap`, so the two paths have to change together.
 */
const markerOnMap: Shape[] = [
  { area: foldedMap, color: palette["light-sky"] },
  { area: "M47 54L83 62L87 123L43 114Z", color: palette.sky300 },
  { line: foldedMap },
  { area: marker, color: palette.red },
  { area: ring(65, 37, 17) + holes(65, 37, 17, 2.6), color: palette.white },
];

interface LocationModalProps {
  isVisible: boolean;
  cancel: () => void;
  confirm: () => void;
}

/** Tells a member without a residence to set one. Its owner navigates and closes it. */
export function LocationModal({ isVisible, cancel, confirm }: LocationModalProps) {
  // `cancel` serves as both `onCancel` and `close`, so the owner can't tell the two apart.
  return (
    <BottomModal isVisible={isVisible} onCancel={cancel} close={cancel} label={TITLE}>
      <View style={classes("align-center py-56 gap-44")}>
        <Base size={40} isBold>
          {TITLE}
        </Base>
        <View style={classes("flex-row align-center gap-36")}>
          <Drawing
            shapes={markerOnMap}
            grid={[130, 130]}
            stroke={4}
            width={vw(130)}
            height={vw(130)}
            color={palette.blue}
          />
          <Base size={30} isBold style={classes("lh-44")}>
            {"관심지역을 설정하시면,\n설정된 주변 지역의 게시글이\n노출됩니다."}
          </Base>
        </View>
      </View>
      <SheetButton onPress={() => confirm()}>관심지역 설정하러가기</SheetButton>
    </BottomModal>
  );
}
