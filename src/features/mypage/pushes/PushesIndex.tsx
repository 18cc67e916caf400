/*
 * Shows the notification inbox with a general and a keyword tab. Both follow the same path:
 * `useInfiniteList` supplies the rows, an update hook supplies the mutations, and
 * `NotificationList` draws them with the tab's own card. Pressing a card marks it as read, and its
 * target opens once that has succeeded.
 */
import { useEffect } from "react";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import type { PushItem } from "@/core/push/types";
import { screenLog } from "@/core/screenLog";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { followLink } from "@/ui/content/followLink";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";
import { ScaleButton } from "@/ui/ScaleButton";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { NotificationKeywordCard, PushCard } from "./cards";
import { NotificationList } from "./NotificationList";
import {
  generalList,
  keywordList,
  useUpdatePushesGeneral,
  useUpdatePushesKeyword,
} from "./queries";
import type { KeywordNotification } from "./types";

export default function PushesIndex() {
  // The guard sits above the tabs, so neither list mounts or starts its requests without a member.
  if (!useMemberGuard()) return null;
  return (
    <Tabs
      containerStyles={classes("mx-0 px-14")}
      tabStyles={classes("mx-10")}
      contentStyles={classes("flex")}
    >
      <Tab active title="일반알림">
        <GeneralNotifications />
      </Tab>
      <Tab title="키워드알림">
        <KeywordNotifications />
      </Tab>
    </Tabs>
  );
}

/**
 * A push without a landing still hands `followLink` a string.
 */
const openLanding = ({ push_landding }: PushItem) => followLink(push_landding || "");

function GeneralNotifications() {
  const list = useInfiniteList(generalList);
  // With the two single-row mutations taken out, `bulk` keeps the rest, which has to include the
  // `allRemove` and `allMarkAsRead` that the list requires. Renaming either in the hook breaks
  // this spread.
  const { readPush, removePush, ...bulk } = useUpdatePushesGeneral();
  // Opening waits for success, so a failed update leaves the member in the inbox.
  const read = (push: PushItem) => readPush.mutate(push, { onSuccess: () => openLanding(push) });

  return (
    <NotificationList
      {...bulk}
      list={list}
      renderCard={(push) => <PushCard push={push} onRead={read} onDelete={removePush.mutate} />}
    />
  );
}

/**
 * The notification names only its post; the board is fixed to the market, and a post id of 41 is
 * passed as "41".
 */
const openPost = ({ post }: KeywordNotification) =>
  navigate("PostsNavigation", { board_idx: BOARD_ID.MARKET, post_idx: String(post.id) });

function KeywordNotifications() {
  const list = useInfiniteList(keywordList);
  const { readPush, removePush, ...bulk } = useUpdatePushesKeyword();
  const read = (notification: KeywordNotification) =>
    readPush.mutate(notification, { onSuccess: () => openPost(notification) });

  // The empty dependency list logs once per mount. What `screenLog` returns becomes the effect's
  // result, so it has to be nothing or a cleanup function.
  useEffect(() => screenLog("KeywordNotifications"), []);

  return (
    <NotificationList
      {...bulk}
      list={list}
      renderCard={(notification) => (
        <NotificationKeywordCard
          notification={notification}
          onRead={read}
          onDelete={removePush.mutate}
        />
      )}
      right={
        <ScaleButton
          style={classes("h-72 px-24 rounded-16 border-2 border-red flex-center")}
          onPress={() => navigate("MarketNotifications")}
        >
          <Base isBold color={palette.red}>
            + 키워드 등록
          </Base>
        </ScaleButton>
      }
    />
  );
}
