import { View } from "react-native";

import { classes } from "@/core/styles";

import { PillButton } from "./PillButton";

export interface TitledButton {
  text: string;
  onPress: () => void;
  /** Classes for its width and, where it is not the usual one, its colour. */
  style?: string;
}

interface TitledButtonsProps {
  confirm: TitledButton;
  cancel?: TitledButton;
  /** In design units. */
  height: number;
}

/** The black and the red pill at the bottom of a titled dialog. */
export function TitledButtons({ confirm, cancel, height }: TitledButtonsProps) {
  return (
    <View style={classes("flex-row justify-center gap-10 mt-auto")}>
      {cancel && (
        <PillButton
          text={cancel.text}
          look={`h-${height} bg-black ${cancel.style ?? ""}`}
          onPress={cancel.onPress}
        />
      )}
      <PillButton
        text={confirm.text}
        look={`h-${height} bg-red ${confirm.style ?? ""}`}
        onPress={confirm.onPress}
      />
    </View>
  );
}
