/*
 * Lists the members of the open room, with a footer for leaving and for switching notifications.
 * The room and the press handler come from the context that the surrounding screen provides, so
 * the drawer fetches nothing to build the list. Leaving exists only in rooms of type "P" and runs
 * through a confirmation: the door button opens the question, and accepting it starts the
 * mutation.
 */
import { useRef, type RefObject } from "react";
import { FlatList, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { toFlag } from "@/core/wire";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Drawing } from "@/ui/icons/Drawing";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { useLeaveRoom } from "../member/queries";
import { sortedMembers } from "../members";
import type { OpenRoom } from "../types";
import { MemberCard } from "./MemberCard";
import { useRoomBell } from "./queries";
import { useOpenRoom } from "./roomContext";
import { toRoomsWithout } from "./toRoomsWithout";

const door = [{ line: "M16 6H7A2 2 0 0 0 5 8V32A2 2 0 0 0 7 34H16M14 20H35M27 12L35 20L27 28" }];

/** The room's members above the leave button and the notification switch. */
export function MemberDrawer() {
  const value = useOpenRoom();
  const { top } = useSafeAreaInsets();
  // The context is empty until the room has loaded, and the drawer is already mounted by then.
  // Both hooks stand above this return so that their order stays the same once the value arrives.
  if (!value) return null;

  const { open, onMember } = value;
  const { room, members, member } = open;
  // Only members whose `is_del` is "F" are counted: with three members of whom one has "T", the
  // heading shows 2. The number is used in club rooms alone.
  const count = members.filter(({ is_del }) => is_del === "F").length;

  return (
    <View style={[classes("flex bg-white"), { paddingTop: top }]}>
      <View style={classes("h-100 px-30 justify-center border-bottom-1 border-gray100")}>
        {room.type === "P" ? (
          <Base size={28} isBold>
            1:1 채팅
          </Base>
        ) : (
          <Base size={28} isBold>
            {"클럽 회원 "}
            <Base size={28} isBold color={palette.red}>
              {count}
            </Base>
            명
          </Base>
        )}
      </View>
      <FlatList
        data={sortedMembers(members, member.member_idx)}
        keyExtractor={({ member_idx }) => member_idx}
        renderItem={({ item }) => <MemberCard member={item} onPress={() => onMember(item)} />}
        contentContainerStyle={classes("px-30 py-24")}
      />
      <Footer open={open} />
    </View>
  );
}

/**
 * The row spreads its children to both ends, so a room without a leave button gets an empty view
 * in its place; without that, the bell would move to the left edge.
 */
function Footer({ open }: { open: OpenRoom }) {
  const { room, member } = open;
  const { bottom } = useSafeAreaInsets();
  // The door button does not leave the room; through this ref it merely shows the question
  // rendered at the end of the footer.
  const question = useRef<SwitchingModalHandle>(null);
  const bell = useRoomBell(open);
  // The switch has no state of its own. It follows `is_push` of the loaded member, so the bell
  // changes only when the room data does.
  const isOn = member.is_push === "T";
  // Sends the opposite of what is shown: with `is_push` at "T", `isOn` is true and the mutation
  // gets `toFlag(false)`.
  const toggleNotify = () => bell.mutate(toFlag(!isOn));

  return (
    <View
      style={[
        classes(
          "flex-row align-center justify-space-between h-100 px-30 border-top-1 border-gray100",
        ),
        { marginBottom: bottom },
      ]}
    >
      {room.type === "P" ? (
        <ScaleButton
          aria-label="채팅방 나가기"
          hitSlop={12}
          onPress={() => question.current?.setVisible(true)}
        >
          <Drawing shapes={door} grid={[40, 40]} width={vw(44)} height={vw(44)} color="#808080" />
        </ScaleButton>
      ) : (
        <View />
      )}
      <ScaleButton
        role="switch"
        aria-label="채팅방 알림"
        aria-checked={isOn}
        hitSlop={12}
        onPress={toggleNotify}
      >
        <DefaultIcon
          type={isOn ? "filled-bell" : "no-bell"}
          fill={isOn ? palette.green : "#808080"}
        />
      </ScaleButton>
      <LeaveQuestion ref={question} open={open} />
    </View>
  );
}

interface LeaveQuestionProps {
  ref: RefObject<SwitchingModalHandle | null>;
  open: OpenRoom;
}

/**
 * The ref is created by the footer and used on both sides: the footer shows the question with it,
 * and `leave` hides it again.
 */
function LeaveQuestion({ ref, open }: LeaveQuestionProps) {
  const { mutate } = useLeaveRoom(open);

  // Closing the question and moving on to the room list wait for success. After a failure the
  // question stays open and the user remains in the room.
  function leave() {
    mutate(undefined, {
      onSuccess() {
        ref.current?.setVisible(false);
        toRoomsWithout(open.room);
      },
    });
  }

  return (
    <AcceptModal
      ref={ref}
      withLogoMessage={"채팅방을 나가시겠습니까?\n채팅방을 나가면 대화내용이 모두\n삭제됩니다."}
      accept={leave}
    />
  );
}
