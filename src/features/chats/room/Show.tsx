/*
 * Puts the open conversation on screen: it waits for the room, then joins stored and unsent
 * messages into one list above the composer. The composer is drawn in every loading state, so it
 * stays in place while the messages load or after that failed. List and composer share one outbox,
 * and sending scrolls the list to its newest end through a ref.
 */
import { useRef } from "react";
import { Platform, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { Base } from "@/ui/Base";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { Messages, type Row } from "./Messages";
import { NewMessageFormForm } from "./NewMessageFormForm";
import { type RoomValue, useOpenRoom } from "./roomContext";
import type { UpsideDownHandle } from "./upsideDown";
import { useConversation } from "./useConversation";

/** The room screen: the message list and the composer. */
export function Show() {
  // Nothing is drawn inside until there is a value. The room's id as key then gives each room its
  // own Conversation, so no state of the last room carries over.
  const value = useOpenRoom();
  return (
    <View style={classes("flex bg-light-sky")}>
      {value && <Conversation key={value.open.room.room_id} {...value} />}
    </View>
  );
}

function Conversation({ open, onMember }: RoomValue) {
  const { room, members, member } = open;
  // Null while the list is not drawn, as during loading, hence the `?.` in onSend.
  const list = useRef<UpsideDownHandle>(null);
  const { state, messages, unsent, outbox, hasMessageTwoWeeksAgo, loadOlder, reopen } =
    useConversation(open);

  // A message can be stored and still be among the unsent for a moment. It is then drawn from its
  // stored copy alone, as two rows must not share an id. The rest is reversed to put the newest
  // first: unsent a, b, c with b already stored gives c, a, then the stored ones.
  const known = new Set(messages.map(({ id }) => id));
  const pending = unsent.filter(({ id }) => !known.has(id)).reverse();
  const rows: Row[] = [
    ...pending.map((outgoing) => ({ id: outgoing.id, data: outgoing.message, outgoing })),
    ...messages,
  ];

  return (
    // On iOS the composer has room to spare at its lower edge.
    <AboveKeyboard offset={Platform.OS === "ios" ? 80 : 100}>
      {state === "open" ? (
        <Messages
          ref={list}
          room={room}
          members={members}
          me={member.member_idx}
          rows={rows}
          outbox={outbox}
          top={hasMessageTwoWeeksAgo && <TwoWeeksNotice />}
          onMember={onMember}
          onOlder={loadOlder}
        />
      ) : (
        <View style={classes("flex")}>
          {state === "failed" ? (
            <ListNotice kind="failed" onRetry={reopen}>
              대화를 불러오지 못했습니다.
            </ListNotice>
          ) : (
            <SlowLoading />
          )}
        </View>
      )}
      <NewMessageFormForm
        member_idx={member.member_idx}
        outbox={outbox}
        isSending={unsent.some((outgoing) => outgoing.state === "sending")}
        onSend={() => list.current?.toNewest()}
      />
    </AboveKeyboard>
  );
}

function TwoWeeksNotice() {
  return (
    <View style={classes("align-center mt-30")}>
      <View style={classes("h-50 px-30 rounded-25 bg-sky200 flex-center")}>
        <Base size={20} color={palette.white}>
          최근 2주 동안의 대화만 확인 할 수 있습니다.
        </Base>
      </View>
    </View>
  );
}
