/*
 * Draws the header of the game's stack and adds sharing once both the club and the game are known.
 * The outer component reads the two from queries and the inner one builds the shared page from
 * them. One ref to the share sheet serves both buttons: one opens the sheet, the other shares to
 * Kakao directly.
 */
import type { StackHeaderProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";

import { replace } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";
import { useClub } from "@/features/clubs/queries";
import type { Club, GameSchedule } from "@/features/clubs/types";
import { NewTab } from "@/ui/headers/NewTab";
import { ScaleButton } from "@/ui/ScaleButton";
import { ShareLogo } from "@/ui/share/logos";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";

import { gameQuery } from "../queries";
import { useSharedGame } from "./useSharedGame";

/** The back button and, once the game has loaded, two ways to share it. */
export function ClubGameHeader(props: StackHeaderProps) {
  const clubId = useStackId("clubId");
  const { club } = useClub(clubId);
  // The game screen below it does the fetching.
  const { data: game } = useQuery({ ...gameQuery(clubId, useStackId("gameId")), enabled: false });

  // The disabled query still watches the cache, so this plain header gives way as soon as the
  // screen's own fetch delivers the game.
  if (!club || !game) return <NewTab navigation={props.navigation} />;
  return <SharingHeader {...props} club={club} game={game} />;
}

/**
 * A component of its own, because its hooks need a loaded club and game and could not follow the
 * early return above.
 */
function SharingHeader({
  navigation,
  route,
  club,
  game,
}: StackHeaderProps & { club: Club; game: GameSchedule }) {
  const sheet = useRef<ShareHandle>(null);
  const page = useSharedGame(club, game);
  // Every screen has a copy of the stack's parameters, but the others go back to the game.
  const { name, params = {} } = route;
  // `params` may be any object or absent, hence the default and the `in` check before `back` is
  // read.
  const leadsToClub = name === "Show" && "back" in params && params.back === "ClubsNavigation";
  useBackButton(() => replace("ClubsNavigation", { club_idx: String(club.id) }), leadsToClub);

  return (
    <>
      <NewTab
        navigation={navigation}
        share={() => sheet.current?.setVisible(true)}
        right={
          <ScaleButton
            aria-label="카카오톡으로 공유"
            scale={1.1}
            style={classes("mr-36")}
            onPress={() => sheet.current?.shareByKakao()}
          >
            <ShareLogo service="kakao" size={70} />
          </ScaleButton>
        }
      />
      <ShareModal ref={sheet} {...page} />
    </>
  );
}
