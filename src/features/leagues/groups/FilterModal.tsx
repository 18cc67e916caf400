import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { SlideUpModal } from "@/ui/modals/SlideUpModal";
import { useBottomInset } from "@/ui/modals/useBottomInset";

interface FilterModalProps {
  isVisible: boolean;
  close: () => void;
  children: ReactNode;
}

export function FilterModal({ isVisible, close, children }: FilterModalProps) {
  const inset = useBottomInset();
  return (
    <SlideUpModal
      isVisible={isVisible}

      dim={0.6}

      style={classes("justify-flex-end")}
      onClose={close}
    >
      <View
        style={[
          classes("px-40 pt-10 bg-white rounded-top-left-50 rounded-top-right-50"),
          { paddingBottom: inset },
        ]}
      >
        {children}
      </View>
    </SlideUpModal>
  );
}
