import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Pressable, useWindowDimensions, View } from "react-native";

import { Base } from "@/ui/Base";
import { FestivalImage, useImageRatio } from "@/ui/media/FestivalImage";
import { BottomModal } from "@/ui/modals/BottomModal";

import { palette } from "../palette";
import { classes } from "../styles";
import { addNotTodayModals } from "../utils/popups";
import type { BannerButton } from "./types";
import { useIsDue } from "./useIsDue";

const OPENING_DELAY = 200;

interface DailyPopupProps<Button> {
  /** The name under which "오늘하루보지않기" is remembered. */
  mark: string;
  label: string;
  image: string;
  buttons: readonly Button[];
  onOpen?: () => void;
  onClose?: () => void;
  /** Makes picture and buttons one link: a tap anywhere closes the sheet and calls this. */
  onFollow?: () => void;
  /** For buttons with links of their own; the sheet stays open. */
  onButton?: (button: Button) => void;
}

/** An advertisement that rises once while it is mounted, unless it is hidden for the day. */
export function DailyPopup<Button extends BannerButton>({
  mark,
  label,
  image,
  buttons,
  onOpen,
  onClose,
  onFollow,
  onButton,
}: DailyPopupProps<Button>) {
  const { height } = useWindowDimensions();
  const isDue = useIsDue(mark);
  // A link may have opened another screen above this one.
  const isFocused = useIsFocused();
  const [state, setState] = useState<"waiting" | "open" | "closed">("waiting");
  const wasFollowed = useRef(false);
  // Measured ahead, so that the sheet rises at its full height.
  useImageRatio(isDue ? image : undefined);

  const open = useEffectEvent(() => {
    onOpen?.();
    setState("open");
  });
  const shouldOpen = isDue && isFocused && state === "waiting";
  useEffect(() => {
    if (!shouldOpen) return;
    const timer = setTimeout(() => open(), OPENING_DELAY);
    return () => clearTimeout(timer);
  }, [shouldOpen]);

  function close() {
    setState("closed");
    onClose?.();
  }

  function hideToday() {
    addNotTodayModals(mark).catch(() => undefined);
    close();
  }

  function follow() {
    if (wasFollowed.current) return;
    wasFollowed.current = true;
    close();
    onFollow?.();
  }

  // A very tall picture must leave the links above the sheet on the screen.
  const picture = <FestivalImage image={{ url: image }} maxHeight={height * 0.7} />;
  return (
    <BottomModal
      isVisible={state === "open" && isFocused}
      label={label}
      isNotToday={hideToday}
      close={close}
      onCancel={close}
    >
      <View style={classes("bg-gray400 nh-50")}>
        {onFollow ? (
          <Pressable role="link" aria-label={`${label} 보기`} onPress={follow}>
            {picture}
          </Pressable>
        ) : (
          picture
        )}
      </View>
      <View style={classes("flex-row")}>
        {buttons.map((button) => (
          <PopupButton
            key={button.id}
            button={button}
            onPress={() => (onFollow ? follow() : onButton?.(button))}
          />
        ))}
      </View>
    </BottomModal>
  );
}

function PopupButton({ button, onPress }: { button: BannerButton; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      style={[classes("flex h-120 flex-center"), { backgroundColor: button.backgroundColor }]}
      onPress={onPress}
    >
      <Base
        size={28}
        isBold
        color={button.textColor || undefined}
        numberOfLines={2}
        style={classes("px-16 text-center")}
      >
        {button.text}
      </Base>
      {button.additionalText ? (
        <View
          style={[
            classes("absolute top-n20 h-40 px-20 rounded-20 justify-center align-self-center"),
            { backgroundColor: button.additionalBackgroundColor || palette.white },
          ]}
        >
          <Base size={20} isBold color={button.additionalTextColor || undefined} numberOfLines={1}>
            {button.additionalText}
          </Base>
        </View>
      ) : null}
    </Pressable>
  );
}
