/*
 * Asks for a confirmation and then sends the reminder, all within one modal whose content follows
 * `isPending`. Confirming starts the mutation, which replaces the question with the sending
 * animation, and `close` is called once it settles. Visibility belongs to the parent; the dialog
 * itself holds only the mutation.
 */
import { View } from "react-native";

import bell from "@/assets/animations/bell.json";
import plane from "@/assets/animations/plane.json";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { Highlight } from "@/ui/Highlight";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";

import type { GameIds } from "../types";
import { useReminder } from "./queries";

interface ReminderDialogProps {
  ids: GameIds;
  isVisible: boolean;
  close: () => void;
}

/** Closing it does not stop a reminder that is on its way. */
export function ReminderDialog({ ids, isVisible, close }: ReminderDialogProps) {
  // Lives outside the modal's content, so the pending state outlasts a closing. Opened again
  // meanwhile, the dialog shows the sending view and does not offer the question a second time.
  const reminder = useReminder(ids);
  // `onSettled` also covers a failure, after which the question would otherwise come back. A
  // success takes at least the 2.7 seconds built into the mutation; a failure may close the dialog
  // sooner.
  const send = () => reminder.mutate(undefined, { onSettled: close });

  return (
    <ConfirmModal
      isVisible={isVisible}
      close={close}
      hideButton={reminder.isPending}
      cancel={{ text: "취소", color: "text-dark100", onPress: close }}
      confirm={{ text: "확인", onPress: send }}
    >
      {reminder.isPending ? (
        <View key="sending" style={classes("align-center gap-20 pb-50")}>
          <Animation source={plane} loop={false} style={classes("w-400 h-240")} />
          <Base size={30} isBold>
            클럽원에게 알림을 보내고 있어요!
          </Base>
        </View>
      ) : (
        <View style={classes("align-center gap-24")}>
          <Animation source={bell} speed={2} style={classes("w-170 h-170")} />
          <Highlight size={36} color="light-sky">
            알림을 보내시겠습니까?
          </Highlight>
          <Base size={28} style={classes("text-center lh-42")}>
            {"참불의사를 표현하지 않은\n클럽원에게 앱 알림을 보냅니다."}
          </Base>
          <Base size={26} color={palette.red} style={classes("text-center lh-38")}>
            {"1회만 허용되므로\n신중히 결정하시기바랍니다."}
          </Base>
        </View>
      )}
    </ConfirmModal>
  );
}
