import { BackHandler } from "react-native";

/** Leaves the app, where the system lets an app do so. */
export function exit(): void {
  BackHandler.exitApp();
}
