import { View } from "react-native";

import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { AcceptModal, type AcceptModalProps } from "@/ui/modals/AcceptModal";

import { palette } from "../palette";
import { classes } from "../styles";

function doNothing() {}

/** A modal that neither the back button nor a tap on the backdrop closes. */
function Notice(props: AcceptModalProps) {
  return (
    <AcceptModal
      isVisible
      onBackPress={doNothing}
      onBackdropPress={doNothing}
      theme={palette.red}
      cancelable={false}
      bodyStyles={classes("rounded-32")}
      {...props}
    />
  );
}

/** Stands in place of the whole app while the service is under maintenance. */
export function Inspection({ message }: { message: string }) {
  return (
    <Notice acceptable={false}>
      <Base size={36} isBold style={classes("m-32 mb-40 lh-40 text-center")}>
        {message}
      </Base>
    </Notice>
  );
}

/** Stands in place of the whole app until a newer version is installed. */
export function ForceUpdatePopup({ version }: { version: string }) {
  return (
    <Notice acceptText="업데이트 하러가기" accept={() => void links.openStore()}>
      <View style={classes("px-20 py-50 align-center gap-10")}>
        <Base size={36} isBold style={classes("mb-20 text-center")}>
          새로운 버전이 업데이트 되었어요!
        </Base>
        <Base style={classes("text-center")}>{"더 나은 서비스를 위해 토브린 앱이 "}</Base>
        <Base style={classes("text-center")}>업데이트 되었습니다.</Base>
        <Base style={classes("text-center")}>{`v${version} 으로 업데이트해주세요😊`}</Base>
      </View>
    </Notice>
  );
}
