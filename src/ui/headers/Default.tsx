/*
 * Draws the home header and decides from the session which shortcuts it offers. useAuth supplies
 * the session state and the user, the store supplies the push count and the new-message flag.
 * Presses on chat and notifications go through a member action before they navigate; the other
 * buttons navigate directly.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { useAuth } from "@/core/session/useAuth";
import { useMemberAction } from "@/core/session/useMemberAction";
import { useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { picture } from "@/core/utils/images";

import { Base } from "../Base";
import { Bell, Chats, Logo, PointShop, SignIn } from "../icons/drawings";
import { Picture } from "../media/Picture";
import { ScaleButton } from "../ScaleButton";
import { HeaderBar } from "./HeaderBar";

interface ShortcutProps {
  label: string;
  onPress: () => void;
  /**
   * Leaves out the right margin, so the last item ends at the bar's padding.
   */
  isLast?: boolean;
  children: ReactNode;
}

function Shortcut({ label, onPress, isLast, children }: ShortcutProps) {
  return (
    <ScaleButton
      aria-label={label}
      scale={1.2}
      hitSlop={10}
      onPress={() => {
        // Not awaited, so the press acts without waiting for the vibration.
        void haptics.impact("light");
        onPress();
      }}
      style={isLast ? undefined : classes("mr-40")}
    >
      {children}
    </ScaleButton>
  );
}

/**
 * `place` holds class names for the offsets, since each icon needs its own corner: the chat badge
 * is placed from the left, the bell's from the right. A 28 by 28 box with radius 14 makes the
 * circle.
 */
function Badge({ text, place }: { text: string | number; place: string }) {
  return (
    <View
      style={classes(
        `position-absolute z-index-1 w-28 h-28 rounded-14 flex-center bg-red ${place}`,
      )}
    >
      <Base size={16} isBold style={classes("text-white")}>
        {text}
      </Base>
    </View>
  );
}

/** The header over the five tabs: the logo and a member's shortcuts. */
export function Default() {
  const { state, user } = useAuth();
  const asMember = useMemberAction();
  const asMemberOrSignIn = useMemberAction(null);
  const pushesCount = useAppSelector((state) => state.push.count);
  const hasNewMessage = useAppSelector((state) => state.message.new);

  // asMember hands over the member, whose is_block decides: "T" shows the notice and stays here,
  // another value opens ChatsIndex.
  const toChats = () =>
    asMember(({ is_block }) => {
      if (is_block === "T") flash("토브린운영자에 의해 채팅사용이 제한되었습니다.");
      else navigate("ChatsIndex");
    });

  // The last place depends on the session: a grey box while restoring, the profile picture for a
  // user, the sign-in icon for a guest. Box and picture are both 60 by 60, so chat and bell stay
  // put when one replaces the other. The push count needs a user and a value above 0: with 3, the
  // label reads 알림 3개 and the badge 3.
  return (
    <HeaderBar>
      <ScaleButton
        aria-label="토브린 홈"
        scale={1.2}
        hitSlop={10}
        onPress={() => {
          void haptics.impact("light");
          navigate(["Main", "Home"]);
        }}
      >
        <Logo />
      </ScaleButton>
      <View style={classes("ml-auto flex-row align-center")}>
        {user && (
          <Shortcut label="포인트샵" onPress={() => navigate("PointShop")}>
            <PointShop />
          </Shortcut>
        )}
        <Shortcut label={hasNewMessage ? "채팅, 새 메시지 있음" : "채팅"} onPress={toChats}>
          <Chats />
          {hasNewMessage && <Badge text="N" place="top-n3 left-n13" />}
        </Shortcut>
        <Shortcut
          label={user && pushesCount > 0 ? `알림 ${pushesCount}개` : "알림"}
          onPress={() => asMemberOrSignIn(() => navigate("PushesIndex"))}
        >
          <Bell />
          {user && pushesCount > 0 && <Badge text={pushesCount} place="top-n2 right-n9" />}
        </Shortcut>
        {state === "restoring" && <View style={classes("w-60 h-60 rounded-26 bg-slate100")} />}
        {user && (
          <Shortcut isLast label="내 프로필" onPress={() => navigate("Profile")}>
            <Picture
              isUrgent
              source={picture(user)}
              fallback={picture()}
              style={classes("w-60 h-60 rounded-26")}
            />
          </Shortcut>
        )}
        {state === "guest" && (
          <Shortcut isLast label="로그인" onPress={() => navigate("AuthNavigation")}>
            <SignIn />
          </Shortcut>
        )}
      </View>
    </HeaderBar>
  );
}
