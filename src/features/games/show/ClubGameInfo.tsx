/*
 * Shows the title, start and place of a game, with the remaining facts in a fold that a tap on the
 * place row opens. The owner also gets a menu to edit or delete the game. After a deletion the
 * screen is left, as its game no longer exists.
 */
import { useNavigation } from "@react-navigation/native";
import { useState, type ReactNode } from "react";
import { View } from "react-native";

import { navigate, replace } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { GameSchedule } from "@/features/clubs/types";
import { gameIds } from "@/features/meetups/queries";
import { GameBadge } from "@/features/meetups/shared/GameBadge";
import { PostAction } from "@/features/posts/shared/PostAction";
import { Base } from "@/ui/Base";
import { Collapsible } from "@/ui/Collapsible";
import { Triangle } from "@/ui/icons/Triangle";
import { SmallIcon, type SmallIconType } from "@/ui/icons/SmallIcon";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";
import { Touch } from "@/ui/Touch";

import { useDeleteGame } from "./queries";
import { formatLimit, formatStart } from "./texts";

/** What, when and where; the rest unfolds. */
export function ClubGameInfo({ game }: { game: GameSchedule }) {
  // Kept in the component, so the block starts folded again after each mount.
  const [isCollapsed, setCollapsed] = useState(true);
  // Both ids are needed by the owner's menu, so a placeholder stands in until they are there. The
  // check comes after the hook to keep the order of hooks the same in each render.
  if (!game.id || !game.clubId) return <SkeletonBlock height={vw(200)} />;

  // The pattern for the title has no `g` flag: the first whitespace alone becomes a non-breaking
  // space, which holds the first two words on one line. In the fold, a limit of 999 reads "무제한"
  // and 20 reads "20명".
  return (
    <View style={classes("px-30 pt-24 pb-28 bg-white")}>
      <View style={classes("flex-row align-flex-start gap-16 mb-14")}>
        <View style={classes("mt-3")}>
          <GameBadge kind="정모" />
        </View>
        <Base role="heading" size={34} isBold numberOfLines={2} style={classes("flex lh-48")}>
          {game.title.replace(/\s/, "\u00a0")}
        </Base>
        {game.isOwner ? <OwnerMenu game={game} /> : null}
      </View>
      <Fact icon="clock">{formatStart(game)}</Fact>
      <Touch
        aria-expanded={!isCollapsed}
        hitSlop={vw(16)}
        style={classes("flex-row align-center gap-16 pr-13")}
        onPress={() => setCollapsed(!isCollapsed)}
      >
        <View style={classes("flex")}>
          <Fact icon="location1">{game.centerName}</Fact>
        </View>
        <Triangle points={isCollapsed ? "down" : "up"} color={palette.gray200} />
      </Touch>
      <Collapsible collapsed={isCollapsed}>
        <Fact icon="ball">{`게임수 ${game.gameNumber}게임`}</Fact>
        <Fact icon="users">{`참석인원 ${formatLimit(game.limitMember)}`}</Fact>
        <Fact icon="cost">{game.fee}</Fact>
        {game.content ? (
          <Base size={22} color={palette.gray200} style={classes("pl-46 pt-10 lh-34")}>
            {game.content}
          </Base>
        ) : null}
      </Collapsible>
    </View>
  );
}

/**
 * One line of the card, an icon beside its text. Long text wraps within the row.
 */
function Fact({ icon, children }: { icon: SmallIconType; children: ReactNode }) {
  return (
    <View style={classes("flex-row align-center gap-16 py-6")}>
      <SmallIcon type={icon} size={vw(30)} fill={palette.gray200} />
      <Base size={26} wordBreak style={classes("lh-38")}>
        {children}
      </Base>
    </View>
  );
}

function OwnerMenu({ game }: { game: GameSchedule }) {
  const navigation = useNavigation();
  const deletion = useDeleteGame({ clubId: game.clubId, gameId: game.id });

  // A screen opened directly, for instance by a shared link, may have nothing to go back to. The
  // club then replaces it, so the deleted game does not stay in the history.
  function leaveGame() {
    if (navigation.canGoBack()) navigation.goBack();
    else replace("ClubsNavigation", { club_idx: String(game.clubId) });
  }

  // `close` is handed over as `onSettled`, so the menu closes after a failed deletion too, while
  // leaving the screen is tied to success.
  return (
    <PostAction
      label="모임 메뉴"
      deleteQuestion={"해당 모임을 삭제하시겠습니까?\n삭제 후에는 복구가 불가합니다."}
      onEdit={() => navigate(["GamesNavigation", "Edit"], gameIds(game.clubId, game.id))}
      onDelete={(close) => deletion.mutate(undefined, { onSuccess: leaveGame, onSettled: close })}
    />
  );
}
