/*
 * Puts a white box with a title, a body and one or two pills on a ModalLayer. Unlike the dialogs
 * built on SlideUpModal, it gives the layer empty handlers for back and backdrop, so the owner has
 * to change `isVisible` from the pills' `onPress`.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { ModalLayer } from "./ModalLayer";
import { TitledButtons, type TitledButton } from "./TitledButtons";

interface TitledConfirmModalProps {
  isVisible: boolean;
  title: string;
  /**
   * Called as a plain function on each render, even while `isVisible` is false, so a hook inside
   * it would count as this component's own.
   */
  content: () => ReactNode;
  confirm: TitledButton;
  cancel?: TitledButton;
  /** More classes for the box's place. */
  style?: string;
}

/** A question that must be answered: only its buttons close it. */
export function TitledConfirmModal({
  isVisible,
  title,
  content,
  confirm,
  cancel,
  style = "",
}: TitledConfirmModalProps) {
  return (
    <ModalLayer isVisible={isVisible} dim={0.7} onBack={() => {}} onBackdropPress={() => {}}>
      <View style={classes(`mx-70 ${style}`)}>
        <View style={classes("bg-white rounded-50 p-40 nh-450 gap-36")}>
          <View style={classes("gap-10")}>
            <Base size={40} isBold>
              {title}
            </Base>
            {content()}
          </View>
          <TitledButtons confirm={confirm} cancel={cancel} height={90} />
        </View>
      </View>
    </ModalLayer>
  );
}
