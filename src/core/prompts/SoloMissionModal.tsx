/*
 * Decides in two steps whether to offer a contest. The outer component waits for the store's
 * isShow and for the screen to have focus; only then does the inner one mount, which starts both
 * the search for a contest and the delay. The sheet needs both results, in whichever order they
 * come.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { navigate } from "../navigation/navigate";
import { modalHide } from "../store/slices/soloMissionModal";
import { useAppDispatch, useAppSelector } from "../store/store";
import { classes } from "../styles";
import { addNotTodayModals } from "../utils/popups";
import { SOLO_POPUP, soloOfferQuery } from "./queries";

/** The dashboard is in view for so many ms before the sheet covers it. */
const REVEAL_DELAY = 200;

/** After a new practice record: invites the member to enter a running solo contest with it. */
export function SoloMissionModal() {
  const isFocused = useIsFocused();
  const isShow = useAppSelector((state) => state.soloMissionModal.isShow);
  // Losing focus unmounts the offer but leaves isShow set, so a return to the screen starts the
  // query and the delay afresh.
  return isShow && isFocused ? <SoloOffer /> : null;
}

function SoloOffer() {
  const dispatch = useAppDispatch();
  const { data: mission } = useQuery(soloOfferQuery());
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), REVEAL_DELAY);
    // Stops the timer when the offer goes away within the delay.
    return () => clearTimeout(timer);
  }, []);

  const close = () => void dispatch(modalHide());

  function hideForToday() {
    // Stored under the same key that soloOfferQuery checks, so the next search gives null. The
    // sheet closes without waiting for the write.
    void addNotTodayModals(SOLO_POPUP);
    close();
  }

  // Covers the search still running, a failed search and the null of the query: in each case
  // nothing is drawn.
  if (!mission) return null;
  return (
    <BottomModal isVisible={isDue} onCancel={close} isNotToday={hideForToday}>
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
            // Hides the offer first, or isShow would bring it back when the member returns from
            // the contest.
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
