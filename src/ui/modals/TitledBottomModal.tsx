import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { SheetBox } from "./SheetBox";
import { SlideUpModal } from "./SlideUpModal";
import { TitledButtons, type TitledButton } from "./TitledButtons";

interface TitledBottomModalProps {
  isVisible: boolean;
  title: string;
  isTitleCenter?: boolean;
  content: () => ReactNode;
  confirm: TitledButton;
  cancel?: TitledButton;
  /** Asked to close by the backdrop, the back button or a swipe down; its owner hides it. */
  close: () => void;
}

/** An offer in a sheet: a large title, a body and one or two pills. */
export function TitledBottomModal({
  isVisible,
  title,
  isTitleCenter = false,
  content,
  confirm,
  cancel,
  close,
}: TitledBottomModalProps) {
  return (
    <SlideUpModal
      isVisible={isVisible}
      dimFades="in and out"
      dim={0.6}
      label={title}
      style={classes("justify-flex-end")}
      onClose={close}
    >
      <SheetBox>
        <View style={classes("p-50 nh-510 gap-40")}>
          <View style={classes("gap-24")}>
            <Base size={40} isBold style={isTitleCenter && classes("text-center")}>
              {title}
            </Base>
            {content()}
          </View>
          <TitledButtons confirm={confirm} cancel={cancel} height={110} />
        </View>
      </SheetBox>
    </SlideUpModal>
  );
}
