import { Platform } from "react-native";

import { alert } from "@/platform/alert";
import { links } from "@/platform/links";
import { position } from "@/platform/position";

export function onDialogSettings(): void {
  alert({
    title: "위치사용이 꺼져있습니다",
    message: "위치사용을 허용해주세요.",
    buttons: [
      { text: "설정", style: "destructive", onPress: () => void links.openSettings() },
      { text: "취소", style: "cancel" },
    ],
  });
}

/** Where the phone is; fails when it may not or can't tell. iPhones then offer their settings. */
export async function getLocation(offerSettings = onDialogSettings) {
  const permission = await position.askPermission();
  if (Platform.OS === "ios" && permission !== "granted") offerSettings();
  return position.current({ timeout: 20_000, maximumAge: 1000 });
}
