import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { SwipeDown } from "@/ui/modals/SwipeDown";
import { useBottomInset } from "@/ui/modals/useBottomInset";

interface FilterModalProps {
  isVisible: boolean;
  close: () => void;
  children: ReactNode;
}

export function FilterModal({ isVisible, close, children }: FilterModalProps) {
  const inset = useBottomInset();
  return (
    <ModalLayer
      isVisible={isVisible}
      entrance="slide"
      duration={300}
      dim={0.6}
      dimFades="in"
      style={classes("justify-flex-end")}
      onBack={close}
      onBackdropPress={close}
    >
      <SwipeDown onSwipe={close}>
        <View
          style={[
            classes("px-40 pt-10 bg-white rounded-top-left-50 rounded-top-right-50"),
            { paddingBottom: inset },
          ]}
        >
          {children}
        </View>
      </SwipeDown>
    </ModalLayer>
  );
}
