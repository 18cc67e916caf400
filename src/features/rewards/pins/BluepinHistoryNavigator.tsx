/*
 * Shows the pin history in three tabs, for charged, free and used pins, to signed-in members. Each
 * tab is a HistoryList that differs in its card and in what it shows when empty. Gaining focus
 * invalidates the statements, so the lists do not keep outdated ones.
 */
import { useFocusEffect } from "@react-navigation/native";

import { navigate } from "@/core/navigation/navigate";
import { useMemberGuard } from "@/core/session/useMemberGuard";

import { ChargeHistoryCard, HistoryCard, HistoryListEmpty } from "./historyCards";
import { HistoryList } from "./HistoryList";
import { PinTabs } from "./PinTabs";
import { invalidateStatements } from "./queries";

/**
 * Shared by the two tabs about pins received; the tab for used pins leads to the missions instead.
 */
const toShop = { actionContent: "핀 충전하러가기", onPress: () => navigate("PointShop") };

function Charge() {
  return (
    <HistoryList
      tab="Charge"
      renderCard={(statement) => <ChargeHistoryCard historyInfo={statement} />}
      empty={<HistoryListEmpty content="충전내역이 없습니다." {...toShop} />}
    />
  );
}

function Free() {
  return (
    <HistoryList
      tab="Free"
      renderCard={(statement) => <HistoryCard freeHistory={statement} />}
      empty={<HistoryListEmpty content="무료충전 내용이 없습니다." {...toShop} />}
    />
  );
}

function Paid() {
  return (
    <HistoryList
      tab="Paid"
      renderCard={(statement) => <HistoryCard paidHistory={statement} />}
      empty={
        <HistoryListEmpty
          isTypePaid
          content="사용내역이 없습니다."
          actionContent="미션 보러가기"
          btnBgColor="bg-green"
          onPress={() => navigate(["Main", "Mission"])}
        />
      }
    />
  );
}

/**
 * Kept outside the component so that the screen components and the list stay the same between
 * renders.
 */
const tabs = [
  { name: "Charge", label: "충전내역", screen: Charge },
  { name: "Free", label: "무료핀", screen: Free },
  { name: "Paid", label: "사용내역", screen: Paid },
];

export default function BluepinHistoryNavigator() {
  const user = useMemberGuard("로그인 후 이용해주세요.");
  // Pins may have been earned on a screen above this one.
  useFocusEffect(invalidateStatements);
  // Without a member no tab is mounted, so no list asks for statements.
  return user ? <PinTabs tabs={tabs} /> : null;
}
