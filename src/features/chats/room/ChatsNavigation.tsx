/*
 * Loads one chat room and shares it, with a handler for member presses, through `RoomContext` with
 * the conversation and the member drawer below it. The title, the drawer button and the member
 * popup all appear only once the room is loaded. While the first load runs a loading layer lies on
 * top, a failed first load offers a retry, and a room that turns out not to exist sends the user
 * back to the previous screen.
 */
import {
  createDrawerNavigator,
  type DrawerNavigationOptions,
  type DrawerNavigationProp,
} from "@react-navigation/drawer";
import { useQuery } from "@tanstack/react-query";
import { StatusBar } from "expo-status-bar";
import { useEffect, useRef } from "react";
import { Keyboard, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes, vw } from "@/core/styles";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { NewTab } from "@/ui/headers/NewTab";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { useOpening } from "@/ui/modals/useOpening";
import { ScaleButton } from "@/ui/ScaleButton";

import { MemberModal, type MemberModalHandle, type PopupMember } from "../shared/MemberModal";
import { isInside, partnerOf } from "../members";
import type { OpenRoom } from "../types";
import { MemberDrawer } from "./MemberDrawer";
import { roomQuery } from "./queries";
import { RoomContext, type RoomMember } from "./roomContext";
import { Show } from "./Show";
import { toRoomsWithout } from "./toRoomsWithout";
import { useReadedBelow } from "./useReadedBelow";

/**
 * The drawer has a single screen, because it serves to slide the member list over the conversation
 * rather than to switch between pages.
 */
type DrawerRoutes = { Show: undefined };

const Drawer = createDrawerNavigator<DrawerRoutes>();

/** Screen views are counted as "ChatShow". */
const analyticsOptions: DrawerNavigationOptions & { analyticsScreenPrefix: string } = {
  analyticsScreenPrefix: "Chat",
};

/**
 * A club room carries the club's name. Any other room, and a club room with an empty `club_info`,
 * falls back to the partner's nickname, or to an empty title if there is no partner.
 */
function getTitle({ room, members, member }: OpenRoom): string {
  const [club] = room.club_info;
  if (room.type === "C" && club) return club.club_name;
  return partnerOf(members, member.member_idx)?.nick_name ?? "";
}

/** The other member has left, so a new chat request is possible. */
const isAlone = ({ members }: OpenRoom) => members.filter(isInside).length < 2;

/** A chat room with its members in a drawer at the right. */
export default function ChatsNavigation(props: RootScreenProps<"ChatsNavigation">) {
  const { navigation, route } = props;
  const user = useMemberGuard();
  const key = { cr_idx: parseId(route.params.cr_idx), club_idx: parseId(route.params.club_idx) };
  // The query waits for the guard to return a user. Until data arrives `open` is undefined, which
  // the code below treats as "not known yet", unlike null.
  const room = useQuery({ ...roomQuery(key), enabled: user !== undefined });
  const open = room.data;
  useReadedBelow(props, open?.room.cr_idx);

  // Null means the answer came and there is no such room; undefined means still loading or failed.
  // Testing for falsy here would leave the screen during every load.
  const isMissing = open === null;
  useEffect(() => {
    // Without a screen to return to, the effect does nothing, and the notice is not shown either.
    if (!isMissing || !navigation.canGoBack()) return;
    flash("존재하지 않는 방입니다.");
    navigation.goBack();
  }, [isMissing, navigation]);

  const [pressed, openPopup] = useOpening<PopupMember>();

  // Presses from both the drawer and the conversation end up here. The check for a departed member
  // comes first, so that such a member gets the notice even when no id is present; an entry
  // without an id and the user's own entry open nothing.
  function onMember(member: RoomMember) {
    // An entry without `member_idx` is identified by its `mb_idx`, and the popup receives the
    // resolved id under the one name `member_idx`.
    const member_idx = member.member_idx ?? member.mb_idx;
    if (member.is_del === "T") return flash("탈퇴한 회원입니다.");
    if (!member_idx || member_idx === open?.member.member_idx) return;
    openPopup({ ...member, member_idx });
  }

  return (
    <RoomContext value={open ? { open, onMember } : null}>
      <StatusBar style="dark" />
      <Drawer.Navigator
        drawerContent={() => <MemberDrawer />}
        screenOptions={{
          drawerPosition: "right",
          drawerType: "front",
          drawerStyle: { width: vw(480), borderRadius: 0 },
          overlayStyle: { backgroundColor: "rgba(0, 0, 0, 0.6)" },
          overlayAccessibilityLabel: "회원 목록 닫기",
          // The inner navigation is renamed so as not to hide the outer one: the header bar gets
          // the outer navigation, while the button needs the drawer's own to toggle it.
          header: ({ navigation: drawer }) => (
            <NewTab
              navigation={navigation}
              title={open ? getTitle(open) : undefined}
              style={classes("bg-light-sky")}
              right={open && <DrawerButton drawer={drawer} />}
            />
          ),
        }}
      >
        <Drawer.Screen name="Show" component={Show} options={analyticsOptions} />
      </Drawer.Navigator>
      {open && pressed && (
        <MemberPopup
          key={pressed.subject.member_idx}
          open={open}
          member={pressed.subject}
          openings={pressed.count}
        />
      )}
      {room.isLoading && (
        <View style={[classes("position-absolute w-full h-full"), { pointerEvents: "none" }]}>
          <SlowLoading />
        </View>
      )}
      {room.isLoadingError && (
        <View style={classes("position-absolute left-0 right-0 top-200")}>
          <FailedNotice error={room.error} onRetry={() => void room.refetch()} />
        </View>
      )}
    </RoomContext>
  );
}

/**
 * The parent keys this popup by member id. Pressing another member mounts a fresh popup, while
 * pressing the same one again keeps the mounted popup and what was typed in it.
 */
interface MemberPopupProps {
  open: OpenRoom;
  member: PopupMember;
  /** It shows at every change. */
  openings: number;
}

/** One member's, with what was typed for them. */
function MemberPopup({ open, member, openings }: MemberPopupProps) {
  const popup = useRef<MemberModalHandle>(null);
  // A second press on the same member changes no other prop, so the growing `openings` is what
  // runs this effect again and reopens a popup that was closed.
  useEffect(() => popup.current?.setVisible(true), [openings]);
  return (
    <MemberModal
      ref={popup}
      member={member}
      applicable={open.room.type === "C" || isAlone(open)}
      blocked={({ member_idx }) =>
        open.room.type === "P"
          ? toRoomsWithout(open.room)
          : navigate("ChatsIndex", { remove_room_member_idx: member_idx })
      }
    />
  );
}

function DrawerButton({
  drawer,
}: {
  drawer: Pick<DrawerNavigationProp<DrawerRoutes>, "toggleDrawer">;
}) {
  function toggleDrawer() {
    // The keyboard is put away first, so that it does not stay open over the member list.
    Keyboard.dismiss();
    drawer.toggleDrawer();
  }
  return (
    <ScaleButton
      aria-label="회원 목록"
      hitSlop={16}
      onPress={toggleDrawer}
      style={classes("gap-9")}
    >
      {[0, 1, 2, 3].map((bar) => (
        <View key={bar} style={classes("w-42 h-2 bg-black")} />
      ))}
    </ScaleButton>
  );
}
