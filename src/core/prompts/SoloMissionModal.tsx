import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { apiClientV2 } from "../api/client";
import { navigate } from "../navigation/navigate";
import type { MissionInfo } from "../store/slices/missions";
import { modalHide } from "../store/slices/soloMissionModal";
import { useAppDispatch, useAppSelector } from "../store/store";
import { classes } from "../styles";
import { addNotTodayModals, isHiddenToday } from "../utils/popups";

const POPUP = "practiceSoloModal";

/** After a new practice record: invites the member to enter a running solo contest with it. */
export function SoloMissionModal() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isWanted = useAppSelector((state) => state.soloMissionModal.isShow) && isFocused;
  const [mission, setMission] = useState<MissionInfo>();
  const [isDue, setIsDue] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    let isCurrent = true;
    let reveal: ReturnType<typeof setTimeout>;

    // Without an answer there is nothing to offer, and nothing to tell.
    apiClientV2.get<MissionInfo[]>("missions?type=solo&page=1").then(
      ({ data }) => {
        const isRunning = ({ progress }: MissionInfo) => progress === "open" || progress === "new";
        if (isCurrent) setMission(data.find(isRunning));
      },
      () => {},
    );
    isHiddenToday(POPUP).then(
      (isHidden) => {
        if (isCurrent && !isHidden) reveal = setTimeout(() => setIsDue(true), 200);
      },
      () => {},
    );

    return () => {
      isCurrent = false;
      clearTimeout(reveal);
      setMission(undefined);
      setIsDue(false);
    };
  }, [isWanted]);

  const close = () => void dispatch(modalHide());

  return (
    <BottomModal
      isVisible={isWanted && isDue && mission !== undefined}
      onCancel={close}
      isNotToday={() => {
        void addNotTodayModals(POPUP);
        close();
      }}
    >
      <View style={classes("pt-60 align-center")}>
        <Base size={40} isBold>
          기록이 등록되었습니다.
        </Base>
        <Base size={40} isBold>
          솔로토브린에 참가해보세요~
        </Base>
        <View style={classes("w-80 h-3 my-30 bg-blue")} />
        <Base size={26}>진행중인 솔로토브린이 있습니다.</Base>
        <Base size={26}>방금 등록한 기록으로 대회에 참가해보세요~</Base>
      </View>
      <View style={classes("flex-row mt-60")}>
        <WideButton text="취소" look="bg-gray200" onPress={close} />
        <WideButton
          text="솔로토브린 보러가기"
          look="bg-blue"
          onPress={() => {
            close();
            if (mission) navigate("MissionShow", { mission });
          }}
        />
      </View>
    </BottomModal>
  );
}

function WideButton({ text, look, onPress }: { text: string; look: string; onPress: () => void }) {
  return (
    <ScaleButton style={classes(`flex h-120 flex-center ${look}`)} onPress={onPress}>
      <Base size={30} style={classes("text-white")}>
        {text}
      </Base>
    </ScaleButton>
  );
}
