import Constants from "expo-constants";

/** A build without the project's files has no Firebase; its packages must then not even be loaded. */
export const hasFirebase: boolean = Constants.expoConfig?.extra?.hasFirebase === true;
