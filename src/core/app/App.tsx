/*
 * Sets the app up once as the module loads, then draws its tree. The setup hands the HTTP clients
 * their store and starts listening for links before anything is drawn. `App` nests the providers,
 * and `Screens`, innermost, reads the server's settings and draws a notice or the navigation. The
 * notices replace the navigation altogether, so no screen runs behind them.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import dayjs from "dayjs";
import "dayjs/locale/ko";
import { StatusBar } from "expo-status-bar";
import { View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";

import { offerToJourneys } from "@/platform/journey";
import { KeyboardProvider } from "@/platform/keyboard";
import { startMouseDrag } from "@/ui/lists/mouseDrag";
import { ModalHost } from "@/ui/modals/ModalHost";

import { injectStore, injectStoreV2, LessonApiClient } from "../api/client";
import { appVersion } from "../config";
import { ContextStoreProvider } from "../friends/ContextStore";
import { HapticsProvider } from "../haptics";
import { OneSignalComponent } from "../push/OneSignalComponent";
import { queryClient } from "../query";
import { store } from "../store/store";
import { classes } from "../styles";
import { WindowWidthProvider } from "../windowWidth";
import { clientStore } from "./expiredLogin";
import { MainNavigation } from "./MainNavigation";
import { ForceUpdatePopup, Inspection } from "./notices";
import { followLinks } from "./openLink";
import { Overlays } from "./overlays";
import { RootBoundary } from "./RootBoundary";
import { useServerSettings } from "./useServerSettings";
import { isOlder } from "./version";

dayjs.locale("ko");
// The clients get `clientStore`, not `store`: its `dispatch` first holds the open screens for
// their member and then passes the action on. With the plain store, an expired login would lose
// what stands above the tabs.
injectStore(clientStore);
injectStoreV2(clientStore);
LessonApiClient.injectStore(clientStore);
startMouseDrag();
// Nothing is mounted yet at this point; a link that comes this early is kept until the navigation
// is ready.
followLinks();
offerToJourneys({
  dispatch: (action) => void store.dispatch(action),
  memory: () => [store.getState(), queryClient.getQueriesData({})],
});

function Screens() {
  const settings = useServerSettings();
  const { inspection, inspectionText, force_update, forceUpdateVersion } = settings;

  // Maintenance goes first: with both flags at 1, the update notice does not show.
  if (inspection === 1) return <Inspection message={inspectionText} />;
  // The flag alone blocks nobody. Without a `forceUpdateVersion`, or with an app that is not older
  // than it, the navigation opens as usual.
  if (force_update === 1 && forceUpdateVersion && isOlder(appVersion, forceUpdateVersion)) {
    return <ForceUpdatePopup version={forceUpdateVersion} />;
  }
  return (
    <View style={classes("flex bg-white")}>
      <ModalHost overlay={<Overlays />}>
        <ContextStoreProvider>
          <MainNavigation />
        </ContextStoreProvider>
      </ModalHost>
      <OneSignalComponent />
    </View>
  );
}

export function App() {
  return (
    <GestureHandlerRootView style={classes("flex")}>
      <WindowWidthProvider>
        <SafeAreaProvider>
          <Provider store={store}>
            <QueryClientProvider client={queryClient}>
              <KeyboardProvider>
                <HapticsProvider>
                  <StatusBar style="dark" />
                  <RootBoundary>
                    <Screens />
                  </RootBoundary>
                </HapticsProvider>
              </KeyboardProvider>
            </QueryClientProvider>
          </Provider>
        </SafeAreaProvider>
      </WindowWidthProvider>
    </GestureHandlerRootView>
  );
}
