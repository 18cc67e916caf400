/*
 * Draws one row of the conversation: a date chip where a new day begins, then either a centred
 * system notice or a bubble with its surroundings. The stored message is first parsed into its
 * display form, and this form decides everything after it: `notify` picks the notice, `is_me`
 * picks the side. The neighbouring messages serve to decide where days and groups begin and where
 * a time is shown.
 */
import dayjs from "dayjs";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { ChatMember, ChatMessage, ChatRoom } from "../types";
import { Bubble } from "./Bubble";
import { parseMessage, type DisplayMessage } from "./display";
import { beginsDay, beginsGroup, showsTime } from "./groups";
import { MessageParser } from "./MessageParser";
import { DeliveryState } from "./DeliveryState";
import type { Outbox, Outgoing } from "./outbox";

interface MessageProps {
  room: ChatRoom;
  members: ChatMember[];
  /** The signed-in member's id. */
  me: string;
  /**
   * This is the stored form; `parseMessage` derives the display form inside the component, so
   * callers should not pass a parsed copy.
   */
  message: ChatMessage;
  /** Its neighbours in the conversation. */
  prevMessage?: ChatMessage;
  /**
   * The newer neighbour, used to decide whether this row shows its time. It is undefined for the
   * newest message.
   */
  nextMessage?: ChatMessage;
  /** Set while the message is being sent, or after that failed. */
  outgoing?: Outgoing;
  /**
   * Only the two actions that the delivery buttons need are asked for, so the row cannot send
   * anything new.
   */
  outbox: Pick<Outbox, "retry" | "discard">;
  /** The sender's photo or name was pressed. */
  onMember: (message: DisplayMessage) => void;
}

/**
 * One row of the conversation, with a date chip above the first of a day. It takes the stored messages,
 * whose identity is stable, so that it does not render again with the list.
 */
export function Message({ message: stored, members, me, prevMessage, ...row }: MessageProps) {
  const message = parseMessage(stored, members, me);
  // This means the first message of a day here. Below it is joined with `beginsGroup`, so that the
  // bubble under a date chip has its tail, photo and name even when the same member wrote the last
  // message before midnight.
  const isFirst = beginsDay(message, prevMessage);
  return (
    <View>
      {isFirst && (
        <View
          style={classes("mt-30 w-280 h-50 rounded-25 bg-sky200 flex-center align-self-center")}
        >
          <Base size={20} color={palette.white}>
            {dayjs(message.timestamp).format("YYYY년 M월 D일 dddd")}
          </Base>
        </View>
      )}
      {message.notify ? (
        <SystemRow message={message} />
      ) : (
        <BubbleRow
          {...row}
          message={message}
          isFirst={isFirst || beginsGroup(message, prevMessage)}
        />
      )}
    </View>
  );
}

function SystemRow({ message: { msg, notify } }: { message: DisplayMessage }) {
  // Both conditions are needed: a notice marked "invite" whose text does not fit the pattern is
  // drawn as plain text by `MessageParser.system`, and so keeps the pill shape of the other
  // notices.
  const isInvitation = notify === "invite" && MessageParser.INVITE_PATTERN.test(msg);
  const shape = isInvitation ? "rounded-20 px-20 py-16" : "nh-50 rounded-25 px-30 py-8 flex-center";
  return (
    <View style={classes("mt-45 px-30 align-center")}>
      <View style={classes(`${shape} ${notify === "register" ? "bg-green" : "bg-sky200"}`)}>
        {MessageParser.system(msg)}
      </View>
    </View>
  );
}

/**
 * The omitted props are used up by `Message`; the parsed `message` and the combined `isFirst`
 * replace them.
 */
interface BubbleRowProps extends Omit<MessageProps, "message" | "members" | "me" | "prevMessage"> {
  message: DisplayMessage;
  isFirst: boolean;
}

function BubbleRow({
  room,
  message,
  nextMessage,
  isFirst,
  outgoing,
  outbox,
  onMember,
}: BubbleRowProps) {
  const isMine = message.is_me === "T";
  // An outgoing message has no time beside it, since `DeliveryState` takes that place. For a
  // delivered one, `showsTime` compares it with the next message, and the value is false when no
  // time is due.
  const time = !outgoing && showsTime(message, nextMessage) && (
    <Base
      size={18}
      color={palette.gray200}
      style={classes(`lh-24 ${isMine ? "text-right" : "text-left"}`)}
    >
      {dayjs(message.timestamp).format("M월 D일\nA h:mm")}
    </Base>
  );
  // The wider gap separates groups; bubbles within a group sit closer together.
  const above = isFirst ? "mt-45" : "mt-10";

  // The user's own messages are aligned to the right, with the state or time before the bubble and
  // without photo or name.
  if (isMine) {
    return (
      <View style={classes(`${above} px-30 flex-row justify-flex-end align-flex-end gap-12`)}>
        {outgoing ? (
          <DeliveryState outgoing={outgoing} retry={outbox.retry} discard={outbox.discard} />
        ) : (
          time
        )}
        <Bubble message={message} isFirst={isFirst} />
      </View>
    );
  }

  // Club rooms use the nickname of the club, other rooms the general one. If it is missing, the
  // photo's label falls back to a generic text and the name line is left out. Later bubbles of the
  // group get an empty column as wide as the photo, so they stay aligned with the first.
  const name = room.type === "C" ? message.club_nick_name : message.nick_name;
  return (
    <View style={classes(`${above} px-30 flex-row gap-20`)}>
      {isFirst ? (
        <Pressable
          role="button"
          aria-label={`${name ?? "알 수 없는 회원"} 프로필`}
          onPress={() => onMember(message)}
          style={classes("w-70 h-70")}
        >
          <Picture source={picture(message)} style={classes("w-70 h-70 rounded-35")} />
        </Pressable>
      ) : (
        <View style={classes("w-70")} />
      )}
      <View style={classes("align-flex-start")}>
        {isFirst && Boolean(name) && (
          <Base size={22} isBold style={classes("mb-10")} onPress={() => onMember(message)}>
            {name}
          </Base>
        )}
        <View style={classes("flex-row align-flex-end gap-12")}>
          <Bubble message={message} isFirst={isFirst} />
          {time}
        </View>
      </View>
    </View>
  );
}
