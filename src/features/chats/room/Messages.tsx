import { useImperativeHandle, useRef, type ReactNode, type Ref } from "react";
import { FlatList, View } from "react-native";

import { classes } from "@/core/styles";
import { ToTopArrow } from "@/ui/icons/drawings";
import { Fading } from "@/ui/lists/Fading";
import { useScrollActions } from "@/ui/lists/useScrollActions";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ChatMember, ChatMessage, ChatRoom } from "../records";
import { parseMessage, type DisplayMessage } from "./display";
import { Message } from "./Message";
import type { Outbox, Post } from "./outbox";

/** A message in the list: stored, or on its way. */
export interface Row {
  id: string;
  data: ChatMessage;
  post?: Post;
}

export interface MessagesHandle {
  toNewest(): void;
}

interface MessagesProps {
  ref?: Ref<MessagesHandle>;
  room: ChatRoom;
  members: ChatMember[];
  me: string;
  /** Newest first. */
  rows: Row[];
  outbox: Outbox;
  /** Above the oldest message. */
  top: ReactNode;
  onMember: (message: DisplayMessage) => void;
  onOlder: () => void;
}

/** The conversation, drawn upside down: it opens at its end, and grows at both without a jump. */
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
  const list = useRef<FlatList<Row>>(null);
  const { toBottomButton, onScroll } = useScrollActions();
  const toNewest = () => list.current?.scrollToOffset({ offset: 0, animated: true });
  useImperativeHandle(ref, () => ({ toNewest }));
  const display = (row?: Row) => row && parseMessage(row.data, members, me);

  return (
    <View style={classes("flex")}>
      <FlatList
        ref={list}
        inverted
        data={rows}
        keyExtractor={({ id }) => id}
        initialNumToRender={20}
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 20 }}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        onEndReachedThreshold={2}
        onEndReached={onOlder}
        contentContainerStyle={classes("pt-40 pb-30")}
        ListFooterComponent={<>{top}</>}
        renderItem={({ item, index }) => (
          <Message
            room={room}
            message={parseMessage(item.data, members, me)}
            prevMessage={display(rows[index + 1])}
            nextMessage={display(rows[index - 1])}
            post={item.post}
            onPost={outbox}
            onMember={onMember}
          />
        )}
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
