import { use } from "react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";

/** What a sheet leaves free for the phone's home bar, in points. */
export function useBottomInset(): number {
  return use(SafeAreaInsetsContext)?.bottom ?? 0;
}
