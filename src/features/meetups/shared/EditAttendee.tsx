/*
 * Lets the user pick who attends a game by tapping tiles, and add newly created members to it. The
 * members come from the cached game detail, and each tap or returned member goes through the same
 * attendance mutation. The order of the tiles is kept apart from the data, so that a change of
 * choice recolors a tile without moving it. New members are made on the UnauthCreate screen, which
 * is told to come back here.
 */
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Pressable, View } from "react-native";

import { useReturned } from "@/core/navigation/returned";
import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailedRead } from "@/core/navigation/useLeaveOnFailure";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ScaleButton } from "@/ui/ScaleButton";

import { gameDetailQuery, gameIds, useSetAttendance } from "../queries";
import type { GameMember } from "../types";
import { editorOrder, idOf, inOrder } from "./attendance";
import { AttendanceCount } from "./AttendancePanel";

interface EditAttendeeProps {
  /** `unauth` holds the members that were just created. */
  route: { params?: { unauth?: GameMember[] } };
  /**
   * Only the one call that this screen makes, so the component asks for no more of the navigation
   * object than that.
   */
  navigation: {
    navigate(
      name: "UnauthCreate",
      params: ReturnType<typeof gameIds> & { redirect: "EditAttendee" },
    ): void;
  };
}

/** Every tap is saved at once and written to the cache, so any way back finds the list up to date. */
export default function EditAttendee({ route, navigation }: EditAttendeeProps) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const detail = useQuery(gameDetailQuery(clubId, gameId));
  const attendance = useSetAttendance(clubId, gameId);
  useLeaveOnFailedRead(detail);

  const members = detail.data?.club_member_list;
  // Undefined until the members are first known, then fixed for as long as the screen stays
  // mounted.
  const [order, setOrder] = useState<string[]>();
  // Setting state during render is allowed here because the check on `order` lets it happen once;
  // without that check React would render again without end. An empty member list gives an empty
  // array, which counts as set.
  if (members && !order) setOrder(editorOrder(members));

  // Members created on the other screen are entered as attending, with one mutation for each of
  // them.
  useReturned(route.params?.unauth, (created) => {
    for (const member of created) attendance.mutate({ member, choice: "T" });
  });

  // "T" turns into "W", and any other choice turns into "T", so a first tap on somebody who has
  // not chosen marks them as attending.
  const toggle = (member: GameMember) =>
    attendance.mutate({ member, choice: member.choice === "T" ? "W" : "T" });
  const createMembers = () =>
    navigation.navigate("UnauthCreate", { ...gameIds(clubId, gameId), redirect: "EditAttendee" });

  // Both are needed: the members carry the current choices, the order only their places.
  if (!members || !order) return <SlowLoading />;
  return (
    <FlashList
      data={inOrder(members, order)}
      numColumns={2}
      keyExtractor={idOf}
      renderItem={({ item }) => <Tile member={item} onPress={() => toggle(item)} />}
      contentContainerStyle={classes("px-22 pb-80")}
      ListHeaderComponent={
        <View style={classes("px-8 pt-30 pb-22 gap-24")}>
          <AttendanceCount
            title="참석인원"
            count={members.filter(({ choice }) => choice === "T").length}
          />
          <ScaleButton
            style={classes("h-90 flex-row flex-center gap-12 rounded-16 border-2 border-blue")}
            onPress={createMembers}
          >
            <SmallIcon type="plus" fill={palette.blue} />
            <Base size={28} isBold color={palette.blue}>
              신규회원생성
            </Base>
          </ScaleButton>
        </View>
      }
    />
  );
}

/**
 * The real name follows in brackets only if there is one, so an empty or missing `member_name`
 * leaves just the club nickname.
 */
function Tile({ member, onPress }: { member: GameMember; onPress: () => void }) {
  const isAttending = member.choice === "T";
  return (
    <Pressable
      role="checkbox"
      aria-checked={isAttending}
      style={classes(
        `h-90 m-8 px-16 flex-center rounded-16 ${isAttending ? "bg-blue" : "bg-gray400"}`,
      )}
      onPress={onPress}
    >
      <Base
        size={26}
        isBold={isAttending}
        numberOfLines={2}
        color={isAttending ? palette.white : palette.dark100}
        style={classes("text-center")}
      >
        {member.club_nick_name + (member.member_name ? `(${member.member_name})` : "")}
      </Base>
    </Pressable>
  );
}
