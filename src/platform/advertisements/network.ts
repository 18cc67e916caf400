import Constants from "expo-constants";

/** A build without the app's id at the network has no advertisements; its package stays unloaded. */
export const hasNetwork: boolean = Constants.expoConfig?.extra?.hasAdvertisements === true;

export const loadNetwork = () => import("react-native-google-mobile-ads");
export type Network = Awaited<ReturnType<typeof loadNetwork>>;
