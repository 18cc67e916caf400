/*
 * Feeds the rows of a conversation to the upside-down list and lays a fading button over it that
 * scrolls back to the newest message. Each row is drawn by `Message` together with its two
 * neighbours, so the order of `rows` matters: with C, B, A from newest to oldest, B at index 1
 * gets A from index 2 as its previous message and C from index 0 as its next. At either end the
 * missing neighbour is undefined.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { ToTopArrow } from "@/ui/icons/drawings";
import { Fading } from "@/ui/lists/Fading";
import { useScrollActions } from "@/ui/lists/useScrollActions";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ChatMember, ChatMessage, ChatRoom } from "../types";
import type { DisplayMessage } from "./display";
import { Message } from "./Message";
import type { Outbox, Outgoing } from "./outbox";
import type { UpsideDownHandle } from "./upsideDown";
import { UpsideDownList } from "./UpsideDownList";

/** A message in the list: stored, or still in the outbox. */
export interface Row {
  /**
   * Identifies the row in the list, so it has to be unique among stored and outgoing rows
   * together.
   */
  id: string;
  data: ChatMessage;
  /**
   * Its presence is what makes `Message` show the delivery state instead of the time.
   */
  outgoing?: Outgoing;
}

interface MessagesProps {
  ref?: Ref<UpsideDownHandle>;
  room: ChatRoom;
  members: ChatMember[];
  me: string;
  /** Newest first. */
  rows: Row[];
  /**
   * The rows already contain the outgoing messages; the outbox is passed on for its retry and
   * discard actions.
   */
  outbox: Outbox;
  /** Above the oldest message. */
  top: ReactNode;
  onMember: (message: DisplayMessage) => void;
  onOlder: () => void;
}

/** The message list, which opens at the newest message, and its button to scroll back there. */
export function Messages({
  ref,
  room,
  members,
  me,
  rows,
  outbox,
  top,
  onMember,
  onOlder,
}: MessagesProps) {
  const list = useRef<UpsideDownHandle>(null);
  const { toBottomButton, onScroll } = useScrollActions();
  // The floating button and the parent's handle share this function. It reads the ref at the
  // moment of the call, so it does nothing while the list is not mounted.
  const toNewest = () => list.current?.toNewest();
  // The parent gets this single action rather than the list itself, for instance to scroll down
  // after sending.
  useImperativeHandle(ref, () => ({ toNewest }));

  return (
    <View style={classes("flex")}>
      <UpsideDownList
        ref={list}
        rows={rows}
        renderRow={({ data, outgoing }, index) => (
          <Message
            room={room}
            members={members}
            me={me}
            message={data}
            prevMessage={rows[index + 1]?.data}
            nextMessage={rows[index - 1]?.data}
            outgoing={outgoing}
            outbox={outbox}
            onMember={onMember}
          />
        )}
        top={top}
        onScroll={onScroll}
        onOlder={onOlder}
      />
      <Fading shown={toBottomButton} style={classes("position-absolute right-30 bottom-30")}>
        <ScaleButton
          aria-label="최근 메시지로"
          onPress={toNewest}
          style={classes("w-90 h-90 rounded-45 flex-center bg-white border-2 border-gray100")}
        >
          <View style={{ transform: [{ rotate: "180deg" }] }}>
            <ToTopArrow />
          </View>
        </ScaleButton>
      </Fading>
    </View>
  );
}
