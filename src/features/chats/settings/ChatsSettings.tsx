import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import dayjs from "dayjs";
import { ScrollView, View } from "react-native";

import { type ApiBody, apiClient, messageOf } from "@/core/api/client";
import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { Chevron } from "@/ui/icons/drawings";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ScaleButton } from "@/ui/ScaleButton";
import { Switch } from "@/ui/switches/Switch";

const choices = [
  {
    name: "is_chat",
    label: "채팅알림 수신",
    caption: "클럽채팅 및 1:1채팅의 알림을 받습니다.",
    told: "채팅 알림을",
  },
  {
    name: "is_chat_preview",
    label: "채팅알림 내용표시",
    caption: "채팅알림 내용을 표시합니다.",
    told: undefined,
  },
  {
    name: "is_chat_invite",
    label: "1:1채팅 초대",
    caption: "1:1채팅 초대를 받습니다.",
    told: "1:1채팅 초대를",
  },
] as const;

type Choice = (typeof choices)[number];
type Settings = Record<Choice["name"], "T" | "F">;

const settingsKey = ["chats", "settings"];

export default function ChatsSettings() {
  const settings = useQuery({
    queryKey: settingsKey,
    queryFn: async () => (await apiClient.post<ApiBody<Settings>>("member/modify/info")).data,
  });

  if (settings.isLoadingError)
    return <FailedNotice error={settings.error} onRetry={() => void settings.refetch()} />;
  if (!settings.data) return <SlowLoading />;
  return (
    <ScrollView contentContainerStyle={classes("px-30 pt-20 pb-60 gap-30")}>
      {choices.map((choice) => (
        <SettingRow key={choice.name} choice={choice} value={settings.data[choice.name] === "T"} />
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

function SettingRow({ choice, value }: { choice: Choice; value: boolean }) {
  const queryClient = useQueryClient();
  const { name, label, caption, told } = choice;
  const show = (isOn: boolean) =>
    queryClient.setQueryData<Settings>(
      settingsKey,
      (settings) => settings && { ...settings, [name]: isOn ? "T" : "F" },
    );

  const { mutate } = useMutation({
    mutationFn: (isOn: boolean) => apiClient.post("my/chat/update", { [name]: isOn ? "T" : "F" }),
    onMutate: show,
    onSuccess(_, isOn) {
      const word = isOn ? "허용" : "거부";
      const time = dayjs(now()).format("M월 D일 HH:mm:ss");
      if (told) flash(`${told} ${word}하였습니다.\n수신${word} : ${time}`);
    },
    onError(error, isOn) {
      show(!isOn);
      flash(messageOf(error));
    },
  });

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
