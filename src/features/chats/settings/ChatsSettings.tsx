/*
 * Shows the chat switches and the way to the block list. One query loads all the settings
 * together; each row gets its value from that result and saves its own setting through a mutation.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Chevron } from "@/ui/icons/drawings";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ScaleButton } from "@/ui/ScaleButton";
import { Switch } from "@/ui/switches/Switch";

import { type SettingName, settingsQuery, useSaveSetting } from "./queries";

interface Setting {
  name: SettingName;
  label: string;
  caption: string;
}

/**
 * Shown in this order. `name` does double duty: it picks the value out of the loaded settings and
 * tells `useSaveSetting` what to save, so it must be a field of that data.
 */
const rows: Setting[] = [
  { name: "is_chat", label: "채팅알림 수신", caption: "클럽채팅 및 1:1채팅의 알림을 받습니다." },
  { name: "is_chat_preview", label: "채팅알림 내용표시", caption: "채팅알림 내용을 표시합니다." },
  { name: "is_chat_invite", label: "1:1채팅 초대", caption: "1:1채팅 초대를 받습니다." },
];

export default function ChatsSettings() {
  const settings = useQuery(settingsQuery());

  // Only a failed first load replaces the screen; after a failed refetch the switches keep the
  // data they have.
  if (settings.isLoadingError)
    return <FailedNotice error={settings.error} onRetry={() => void settings.refetch()} />;
  if (!settings.data) return <SlowLoading />;
  return (
    <ScrollView contentContainerStyle={classes("px-30 pt-20 pb-60 gap-30")}>
      {rows.map((row) => (
        <SettingRow key={row.name} {...row} value={settings.data[row.name] === "T"} />
      ))}
      <ScaleButton
        scale={0.98}
        onPress={() => navigate("ChatsBlocks")}
        style={classes("h-100 flex-row align-center justify-space-between")}
      >
        <Base size={28}>차단관리</Base>
        <View style={{ transform: [{ rotate: "-90deg" }] }}>
          <Chevron size={vw(24)} color={palette.gray200} />
        </View>
      </ScaleButton>
    </ScrollView>
  );
}

/**
 * A component of its own, so that each row can call `useSaveSetting` with its name; hooks may not
 * be called inside the `map` above. The row keeps no state: `value` comes from the query's data,
 * where "T" means on.
 */
function SettingRow({ name, label, caption, value }: Setting & { value: boolean }) {
  const { mutate } = useSaveSetting(name);
  return (
    <View>
      <View style={classes("h-100 flex-row align-center justify-space-between")}>
        <Base size={28}>{label}</Base>
        <Switch aria-label={label} value={value} onChange={(isOn) => mutate(isOn)} />
      </View>
      <Base color={palette.gray200} style={classes("text-right")}>
        {caption}
      </Base>
    </View>
  );
}
