/*
 * Draws the settings menu as rows of two kinds, links that navigate and switches that toggle. The
 * push switch is saved on the server through `useUpdatePush`, and the vibration switch goes
 * through `useHaptics`.
 */
import { View } from "react-native";

import { useHaptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { LegalText } from "@/features/auth/types";
import { Base } from "@/ui/Base";
import { ToggleSwitch } from "@/ui/fields/ToggleSwitch";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { useUpdatePush } from "./queries";

/**
 * Shared by link and switch rows so that their heights and edges line up.
 */
const ROW = "h-96 px-20 flex-row align-center justify-space-between";

const openTerms = (type: LegalText) => navigate("Terms", { type, accept: false });

/** The menu of my page. */
export function Settings({ acceptsPush }: { acceptsPush: boolean }) {
  const { mutate, pending } = useUpdatePush();
  // The last change still being saved is shown ahead of the stored consent, so the switch moves at
  // once. `??` keeps a pending false: with consent stored as true and false pending, the switch is
  // off.
  const isPushOn = pending.at(-1) ?? acceptsPush;
  // Flips what is shown, not what is stored, so a second quick press asks for the opposite of the
  // first.
  const togglePush = () => mutate(!isPushOn);

  return (
    <View style={classes("bg-white rounded-40 p-20")}>
      <LinkRow text="공지사항" onPress={() => navigate("NoticesIndex")} />
      <SwitchRow text="푸시알림 수신" active={isPushOn} onToggle={togglePush} />
      <Base size={22} color={palette.stone700} style={classes("px-20 mt-n8 mb-8 text-right")}>
        {"클럽소식, 대회, 이벤트, 광고 등의  알림을 받습니다."}
      </Base>
      <LinkRow text="중고장터 알림 설정" onPress={() => navigate("MarketNotifications")} />
      <LinkRow text="1:1문의" onPress={() => navigate("QaNavigation")} />
      <LinkRow text="자주 묻는 질문" onPress={() => navigate("FaqIndex")} />
      <LinkRow text="이용약관" onPress={() => openTerms("use")} />
      <LinkRow text="개인정보 처리방침" onPress={() => openTerms("privacy")} />
      <LinkRow text="위치정보 이용약관" onPress={() => openTerms("location")} />
      <LinkRow text="제휴 볼링장 신청" onPress={() => navigate("CentersAppliesIndex")} />
      <HaticsController />
    </View>
  );
}

/**
 * A component of its own, so a change from `useHaptics` redraws this row and not the whole menu.
 * The wrapper calls `toggle` without arguments, whatever the switch passes.
 */
function HaticsController() {
  const { active, toggle } = useHaptics();
  return <SwitchRow text="진동" active={active} onToggle={() => toggle()} />;
}

function LinkRow({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <ScaleButton
      scale={0.98}
      style={classes(ROW)}
      pressedStyle={classes("bg-slate50 rounded-20")}
      onPress={onPress}
    >
      <Base size={30}>{text}</Base>
      <SmallIcon type="arrow-right" size={vw(28)} fill={palette.gray200} />
    </ScaleButton>
  );
}

/**
 * The row's text doubles as the switch's label for screen readers, and the remaining props go to
 * the switch untouched.
 */
function SwitchRow({ text, ...toggle }: { text: string; active: boolean; onToggle: () => void }) {
  return (
    <View style={classes(ROW)}>
      <Base size={30}>{text}</Base>
      <ToggleSwitch aria-label={text} {...toggle} />
    </View>
  );
}
