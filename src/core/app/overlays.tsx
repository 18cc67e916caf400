/*
 * Draws what covers the app: a passing toast and two loading covers. The covers follow flags in
 * the store. The toast lives in module variables instead: `onFlash` sets it and starts a timer
 * that clears it, and every mounted `FlashMessage` hears of both through its subscription.
 */
import { useSyncExternalStore } from "react";
import { View } from "react-native";
import Animated, { FadeInDown, FadeOutDown } from "react-native-reanimated";

import { Base } from "@/ui/Base";
import { LoadingOverlay } from "@/ui/loading/LoadingOverlay";
import { Picture } from "@/ui/media/Picture";

import { useAppSelector } from "../store/store";
import { classes } from "../styles";
import { onFlash } from "../utils/flash";

const toastIcon: number = require("@/assets/toast.png");

/** Keeps the whole screen from touches while a long save runs. */
function Loader() {
  const isLoading = useAppSelector((state) => state.load.isLoading);
  return isLoading && <LoadingOverlay />;
}

function AdLoading() {
  const isLoading = useAppSelector((state) => state.adLoading.isLoading);
  if (!isLoading) return null;
  return (
    <View
      style={[
        classes("position-absolute top-0 left-0 w-full h-full"),
        { backgroundColor: "rgba(0, 0, 0, 0.4)" },
      ]}
    >
      <LoadingOverlay />
    </View>
  );
}

/**
 * In milliseconds, counted from the latest toast.
 */
const SHOWN_FOR = 2500;

// Outside the component: a dialog draws the toast again, also one that was raised before it opened.
let currentToast: { id: number; message: string } | undefined;
/**
 * Gives each toast its own key, so the same message sent twice still animates as a new one.
 */
let toastCount = 0;
let hideTimer: ReturnType<typeof setTimeout> | undefined;
const toastListeners = new Set<() => void>();

/**
 * The value changes before the listeners are called, because they read `currentToast` at once to
 * see whether to draw again.
 */
function setToast(toast: typeof currentToast) {
  currentToast = toast;
  for (const listener of toastListeners) listener();
}

function subscribeToToast(listener: () => void) {
  toastListeners.add(listener);
  return () => toastListeners.delete(listener);
}

// Without clearing the old timer, a toast raised 1000 ms after another would vanish with the first
// one's timer, after 1500 ms. As it is, it stays its full 2500.
onFlash((message) => {
  setToast({ id: ++toastCount, message });
  clearTimeout(hideTimer);
  hideTimer = setTimeout(() => setToast(undefined), SHOWN_FOR);
});

/** A newer toast takes the place of the one before. */
function FlashMessage() {
  // The snapshot is the same object until `setToast` replaces it. Building a new one on each read
  // would make React draw without end.
  const toast = useSyncExternalStore(subscribeToToast, () => currentToast);

  return (
    <View
      aria-live="polite"
      pointerEvents="none"
      style={classes("position-absolute left-0 bottom-160 w-full align-center")}
    >
      {toast && (
        <Animated.View
          key={toast.id}
          entering={FadeInDown.duration(200)}
          exiting={FadeOutDown.duration(200)}
          style={[
            classes("flex-row align-center w-540 nh-140 rounded-100"),
            { backgroundColor: "rgba(0, 0, 0, 0.8)" },
          ]}
        >
          <Picture
            isUrgent
            source={toastIcon}
            color="transparent"
            style={classes("w-100 h-100 mx-20")}
          />
          <Base size={28} wordBreak style={classes("flex text-white lh-38 my-13 mr-40")}>
            {toast.message}
          </Base>
        </Animated.View>
      )}
    </View>
  );
}

/** What lies above everything, dialogs included. */
export function Overlays() {
  // Later siblings are drawn over earlier ones, so the loader lies on top when several show at
  // once.
  return (
    <>
      <FlashMessage />
      <AdLoading />
      <Loader />
    </>
  );
}
