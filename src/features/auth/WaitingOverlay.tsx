import { View } from "react-native";

import { classes } from "@/core/styles";
import { Loader } from "@/ui/loading/Loader";
import { ModalLayer } from "@/ui/modals/ModalLayer";

function keepOpen() {}

/** Covers the whole phone until the server has answered; nothing closes it from outside. */
export function WaitingOverlay({
  isVisible,
  label = "로그인 중",
}: {
  isVisible: boolean;
  label?: string;
}) {
  return (
    <ModalLayer
      isVisible={isVisible}
      label={label}
      dim={0.2}
      duration={150}
      onBack={keepOpen}
      onBackdropPress={keepOpen}
    >
      <View aria-busy style={classes("align-center")}>
        <Loader />
      </View>
    </ModalLayer>
  );
}
