/*
 * Draws the root stack once the opening link is known, and runs what has to follow the signed-in
 * member for as long as the app is open. Effects keyed by the user or its id refresh counters,
 * send unsent messages and ask for the location. Each change of the navigation state then passes
 * through one handler, which may refresh the counters, notices a sign-in that was left, and logs
 * the screen in front.
 */
import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  type PartialState,
} from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Platform } from "react-native";

import { sendUnsentMessages } from "@/features/chats/shared/outboxes";
import { ReportAcceptedModal } from "@/features/posts/shared/ReportAcceptedModal";
import { alert } from "@/platform/alert";
import { onBack } from "@/platform/back";
import { exit } from "@/platform/exit";
import { createStack } from "@/ui/createStack";

import { navigationRef, replace } from "../navigation/navigate";
import { palette } from "../palette";
import { CertificationPromptModal } from "../prompts/CertificationPromptModal";
import { ChargePinModal } from "../prompts/ChargePinModal";
import { queryClient } from "../query";
import { screenLog } from "../screenLog";
import { useUser } from "../session/useAuth";
import { useOnSignIn } from "../session/useOnSignIn";
import { messageAsync } from "../store/slices/message";
import { pushAsync } from "../store/slices/push";
import { userLocationAsync } from "../store/slices/userLocation";
import { useAppDispatch } from "../store/store";
import { noticeLeftSignIn } from "./expiredLogin";
import { openingState } from "./openLink";
import { rootRoutes } from "./routes";
import { ScreenOwner } from "./ScreenOwner";
import { useCutOffLogin } from "./useCutOffLogin";
import { useFormerMemberScreens } from "./useFormerMemberScreens";
import { useUnreportedPayments } from "./useUnreportedPayments";

const RootStack = createStack({ screens: rootRoutes });

const theme = {
  ...DefaultTheme,
  dark: false,
  colors: {
    primary: palette.blue,
    background: palette.white,
    card: palette.white,
    text: palette.black,
    border: palette.gray100,
    notification: palette.black,
  },
};

/** The back button, of the phone or the browser. */
function goBackOrExit(): boolean {
  // Returns true where the press was dealt with here. False is left for a platform other than
  // Android with nothing to go back to, unless a browser shows the sign-in at the bottom of the
  // stack.
  if (navigationRef.isReady() && navigationRef.canGoBack()) {
    navigationRef.goBack();
    return true;
  }
  // The sign-in can stand in place of the tabs: a browser would leave the site from there.
  const only = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined;
  if (Platform.OS === "web" && only?.name === "AuthNavigation") {
    replace("Main");
    return true;
  }
  // From here on there is no screen to return to, and only Android asks whether to leave the app.
  if (Platform.OS !== "android") return false;
  alert({
    title: "",
    message: "앱을 종료하시겠습니까?",
    buttons: [
      { text: "아니오", style: "cancel" },
      { text: "예", onPress: () => exit() },
    ],
    cancelable: true,
  });
  // The question is still open at this point: `alert` is not awaited, and the press counts as
  // handled whatever the answer will be.
  return true;
}

/** The screen in front, under its stack's prefix ("Club" and "Show" are "ClubShow"). */
function logScreen(): void {
  const options = navigationRef.getCurrentOptions() as
    { analyticsScreenPrefix?: string } | undefined;
  const route = navigationRef.getCurrentRoute();
  if (route) screenLog(`${options?.analyticsScreenPrefix ?? ""}${route.name}`);
}

type Opening = PartialState<NavigationState> | undefined;

export function MainNavigation() {
  const dispatch = useAppDispatch();
  const user = useUser();
  // The state is wrapped in an object to tell two cases apart: `undefined` means the link has not
  // been read yet, while `{ state: undefined }` means it was read and leads nowhere, so the app
  // opens on its first screen.
  const [opening, setOpening] = useState<{ state: Opening }>();

  function refreshCounters() {
    // A guest has neither notifications nor chats.
    if (!user) return;
    dispatch(pushAsync.request());
    dispatch(messageAsync.request());
  }

  // Runs once, on mount. What `onBack` returns becomes the cleanup of the effect.
  useEffect(() => {
    void openingState().then((state) => setOpening({ state }));
    return onBack(goBackOrExit);
  }, []);

  // Depends on the whole user, so a changed profile asks for the counters again as well.
  useEffect(refreshCounters, [dispatch, user]);

  // The effects below depend on the id, not on the user object: a new nickname makes a new object
  // with the same id, and neither sends the messages nor asks for the location again.
  const memberId = user?.member_idx;
  useEffect(() => {
    if (memberId) void sendUnsentMessages(memberId);
  }, [memberId]);
  useEffect(() => {
    if (memberId) dispatch(userLocationAsync.request());
  }, [dispatch, memberId]);
  useFormerMemberScreens(memberId);
  useCutOffLogin();
  useUnreportedPayments(memberId);
  // What was shown to a guest says nothing of the member.
  useOnSignIn(() => void queryClient.refetchQueries({ type: "active", stale: true }));

  // `NavigationContainer` takes `initialState` only when it mounts, so mounting it earlier would
  // lose the link. This return has to stay below all hooks.
  if (!opening) return null;
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      initialState={opening.state}
      documentTitle={{ enabled: false }}
      onStateChange={(state) => {
        // Index 0 means the first root screen is in front, as after coming back from a screen
        // above it. A change inside that screen's own navigator also arrives here.
        if (state?.index === 0) refreshCounters();
        noticeLeftSignIn();
        logScreen();
      }}
    >
      <RootStack
        screenLayout={({ route, children }) => (
          <ScreenOwner routeKey={route.key}>{children}</ScreenOwner>
        )}
      />
      <CertificationPromptModal />
      <ChargePinModal />
      <ReportAcceptedModal />
    </NavigationContainer>
  );
}
