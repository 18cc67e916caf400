/*
 * Draws the rows of the two notification lists, general pushes and keyword matches, on one shared
 * layout. Each card turns its item into lines of text and a date or age, and hands the whole item
 * back through the callbacks for reading and deleting. The cards keep no state of their own: a row
 * turns pale only when the caller passes an item that is marked as read.
 */
import dayjs from "dayjs";
import type { ReactNode } from "react";
import { Pressable, View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import type { PushItem } from "@/core/push/types";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { NewBadge, NewMark } from "@/ui/cards/PostMarks";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import { ageOf } from "./age";
import type { KeywordNotification } from "./types";

interface Actions<Item> {
  onRead: (item: Item) => void;
  onDelete: (item: Item) => void;
}

/**
 * Only the string "T" counts as read here, so a push with another value is drawn as unread. The
 * date is absolute, unlike the relative age on a keyword card.
 */
export function PushCard({ push, onRead, onDelete }: Actions<PushItem> & { push: PushItem }) {
  return (
    <Row height={168} onPress={() => onRead(push)} onDelete={() => onDelete(push)}>
      <View style={classes("flex gap-10")}>
        <Line text={push.push_contents} lines={2} isRead={push.is_read === "T"} />
        <View style={classes("flex-row align-center")}>
          <Base color={palette.gray200}>{dayjs(push.reg_date).format("YYYY. MM. DD")}</Base>
          <NewMark post={push} />
        </View>
      </View>
    </Row>
  );
}

export function NotificationKeywordCard({
  notification,
  onRead,
  onDelete,
}: Actions<KeywordNotification> & { notification: KeywordNotification }) {
  const { post, keywords, createdAt, readAt } = notification;
  // Missing, null and empty files all give undefined here, and the row is then drawn without a
  // picture.
  const photo = post.files?.[0];
  // Worked out on each render and not by a timer, so the text and the badge stand still until the
  // card renders again.
  const age = ageOf(createdAt, now());

  return (
    <Row height={160} onPress={() => onRead(notification)} onDelete={() => onDelete(notification)}>
      {photo && (
        <Picture
          source={asset(photo.filePath, { w: 480 })}
          style={classes("w-120 h-120 rounded-20")}
        />
      )}
      <View style={classes("flex gap-4")}>
        <Line text={`[${keywords}] 중고장터 알림`} isRead={Boolean(readAt)} />
        <Line text={post.title} isRead={Boolean(readAt)} />
        <View style={classes("flex-row align-center")}>
          <Base color={palette.gray200}>{age.text}</Base>
          {age.isNew && <NewBadge />}
        </View>
      </View>
    </Row>
  );
}

function Line({ text, lines = 1, isRead }: { text: string; lines?: number; isRead: boolean }) {
  return (
    <Base
      size={28}
      isBold={!isRead}
      color={isRead ? palette.gray200 : palette.black}
      numberOfLines={lines}
      style={classes("lh-38")}
    >
      {text}
    </Base>
  );
}

interface RowProps {
  /** In design units. */
  height: number;
  onPress: () => void;
  onDelete: () => void;
  children: ReactNode;
}

/**
 * The delete button stands beside the pressable area and not inside it, so that a press on it does
 * not also run onPress. The height becomes part of a class name: 168 gives "h-168".
 */
function Row({ height, onPress, onDelete, children }: RowProps) {
  return (
    <View testID="notification" style={classes("flex-row align-center gap-30 px-30")}>
      <Pressable
        role="button"
        style={classes(`flex flex-row align-center gap-24 h-${height}`)}
        onPress={onPress}
      >
        {children}
      </Pressable>
      <Touch
        aria-label="알림 삭제"
        hitSlop={vw(22)}
        style={classes("w-44 h-44 rounded-22 bg-gray100 flex-center")}
        onPress={onDelete}
      >
        <SmallIcon type="times" size={vw(18)} fill={palette.gray200} />
      </Touch>
    </View>
  );
}
