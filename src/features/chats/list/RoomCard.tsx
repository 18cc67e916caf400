/*
 * Draws one row of the chat list, with picture, name, last message, time and unread count, and
 * opens the chat when pressed. An entry is either a room or a club that has no room yet, and an
 * undefined room_id tells the second kind. Rooms of type "P" take their name and picture from the
 * partner, the others from their first club. The helpers for picture, name and message each get
 * the whole entry and make that choice themselves.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset, dummy, picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { getRegDate, membersCount, partnerIn, type RoomEntry } from "./rooms";

export function RoomCard({ room }: { room: RoomEntry }) {
  const club = room.club_info[0];

  // A club without a room has no cr_idx to open, so the chat screen is given the club's id
  // instead.
  const toDetail = () =>
    navigate(
      "ChatsNavigation",
      room.room_id === undefined ? { club_idx: club?.club_idx } : { cr_idx: room.cr_idx },
    );

  return (
    <ScaleButton
      scale={0.98}
      onPress={toDetail}
      style={classes("h-147 px-30 flex-row align-center gap-24")}
    >
      <RoomPicture room={room} />
      <View style={classes("flex gap-8")}>
        <RoomName room={room} />
        <Base
          size={24}
          color={palette.gray200}
          numberOfLines={2}
          wordBreak
          style={classes("lh-32 xw-440")}
        >
          {message(room)}
        </Base>
      </View>
      <View style={classes("align-flex-end gap-12")}>
        <Base size={20} color={palette.gray200}>
          {getRegDate(room.last_message_at)}
        </Base>
        <UnreadBadge count={room.unread_message_count} />
      </View>
    </ScaleButton>
  );
}

function message(room: RoomEntry): string {
  // A one-to-one chat that was asked for and is still at "W" shows the request in place of a last
  // message.
  if (room.room_id !== undefined && room.type === "P" && room.is_active === "W")
    return `${partnerIn(room)?.nick_name} 회원이 1:1채팅을 신청하였습니다.`;
  // An entry without any message gets an empty line, not the word "undefined".
  return room.last_message ?? "";
}

function RoomPicture({ room }: { room: RoomEntry }) {
  const style = classes("w-110 h-110 rounded-55");
  // Returns early, so the users mark below appears only on club pictures and sets them apart from
  // one-to-one chats.
  if (room.type === "P") {
    return <Picture source={picture(partnerIn(room))} style={style} />;
  }
  const symbol = room.club_info[0]?.symbol;
  // A missing and an empty symbol both lead to the dummy picture, as the test is for truth and not
  // for undefined.
  return (
    <View>
      <Picture source={symbol ? asset(symbol, { w: 480 }) : dummy("club")} style={style} />
      <View
        style={classes(
          "position-absolute top-n2 left-n4 w-40 h-40 rounded-20 flex-center bg-blue border-3 border-white",
        )}
      >
        <SmallIcon type="users" size={vw(22)} fill={palette.white} />
      </View>
    </View>
  );
}

function RoomName({ room }: { room: RoomEntry }) {
  const count = membersCount(room);
  // With fewer than two members in a one-to-one chat the name turns grey. A club is never greyed,
  // even with a single member, and shows its count instead.
  const isAlone = room.type === "P" && count < 2;
  return (
    <View style={classes("flex-row align-center gap-10")}>
      <Base
        size={30}
        isBold
        color={isAlone ? palette.gray200 : palette.black}
        numberOfLines={1}
        wordBreak
      >
        {room.type === "P" ? partnerIn(room)?.nick_name : room.club_info[0]?.club_name}
      </Base>
      {room.type === "C" && (
        <Base size={26} color={palette.green}>
          {count}
        </Base>
      )}
      {room.room_id !== undefined && room.is_push === "F" && (
        <DefaultIcon type="no-bell" size={vw(28)} fill={palette.gray200} />
      )}
    </View>
  );
}

function UnreadBadge({ count }: { count: number }) {
  // Zero still takes up the badge's height of 46. With null the column would shrink, and the time
  // would sit lower than in rows that have a badge.
  if (count === 0) return <View style={classes("h-46")} />;
  return (
    <View
      aria-label={`읽지 않은 메시지 ${count}개`}
      style={classes("nw-46 h-46 px-12 rounded-23 flex-center bg-red")}
    >
      <Base size={22} isBold color={palette.white}>
        {count}
      </Base>
    </View>
  );
}
