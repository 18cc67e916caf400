/*
 * Draws a record as a pressable card and decides from the record's "T" flags where a press leads
 * and which extra button goes with it. The kind of record is settled first, and the icon, the
 * title, the target of a press and the button all follow from it. The detail modal and the
 * settings sheet belong to the parent and are reached through callbacks, while the other targets
 * are opened here by navigation.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SmallIcon, type SmallIconType } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ScoreRecord } from "../types";
import { shownHandicap, hasLaneGames, playedGames } from "../shared/score";
import { GameBadge } from "../shared/GameBadge";

interface MyRecordCardProps {
  game: ScoreRecord;
  /** Opens the detail modal. */
  onDetail: () => void;
  /** Offers to change or delete a practice. */
  onSettings: () => void;
}

/**
 * React Native's bundler turns a required image into a numeric asset id, hence the type.
 */
const laneBadge: number = require("@/assets/icons/lps-primary.png");

/**
 * The Record type makes the compiler demand an icon and a colour for each of the three kinds.
 */
const kinds: Record<"practice" | "meetup" | "game", { icon: SmallIconType; color: string }> = {
  practice: { icon: "practice", color: palette.blue },
  meetup: { icon: "thunder", color: palette.green },
  game: { icon: "users", color: palette.red },
};

/** One record: its date, place, scores and average. */
export function MyRecordCard({ game, onDetail, onSettings }: MyRecordCardProps) {
  const isPractice = game.is_practice === "T";
  const isMeetup = game.is_meetup === "T";
  // Practice is tested first, so a record with both flags counts as a practice, here as well as in
  // open and action.
  const { icon, color } = kinds[isPractice ? "practice" : isMeetup ? "meetup" : "game"];
  const isLane = hasLaneGames(game);
  const handicap = shownHandicap(game);
  // Without a valid date the header leaves the day out instead of printing "Invalid Date".
  const day = dayjs(game.game_date);
  // Colours both the average and the bar at the bottom edge, which therefore agree.
  const high = isHigh(game.avr);

  // The order of the tests matters. A practice, or a member's own record with lane games, opens
  // the detail modal even if the member is not in the club. What remains leads to a page of the
  // club, so someone outside it gets a message asking them to join first.
  function open() {
    const { club_idx, game_idx } = game;
    if (isPractice || (isLane && game.is_me === "T")) onDetail();
    else if (game.is_my_club !== "T") flash("클럽 가입 후 이용하세요.");
    else navigate(isMeetup ? "MeetupNavigation" : "GamesNavigation", { club_idx, game_idx });
  }

  // Others' records carry no button. One's own practice gets the settings button; one's own club
  // game that has is_lps set but no lane games yet gets the button to attach them. A meetup gets
  // none.
  const action =
    game.is_me !== "T" ? null : isPractice ? (
      <SettingsButton onPress={onSettings} />
    ) : !isMeetup && game.is_lps === "T" && !isLane ? (
      <AttachButton game={game} />
    ) : null;

  // The header's right padding keeps a long title from running under the action button, which lies
  // on top of the card: 70 for the small settings button, 170 for the wider attach button. The bar
  // at the bottom shows the average as a share of 300, the highest score in bowling, so 180 fills
  // 60%; an average that is no number gives an empty bar.
  const card = (
    <ScaleButton
      scale={0.98}
      onPress={open}
      style={classes("pt-24 pb-30 px-22 bg-white rounded-20 shadow1 overflow-hidden")}
    >
      <View
        style={classes(
          `flex-row align-center gap-8 h-44 ${action && (isPractice ? "pr-70" : "pr-170")}`,
        )}
      >
        <SmallIcon type={icon} size={vw(20)} fill={color} />
        {day.isValid() && (
          <Base size={26} isBold>
            {day.format("M.D")}
            <Base size={20} isBold>
              ({day.format("dd")})
            </Base>
          </Base>
        )}
        <Base size={26} isBold wordBreak numberOfLines={1}>
          {isPractice ? "연습게임" : game.title}
        </Base>
        {handicap !== "" && (
          <Base size={26} color={palette.gray200}>
            핸디 {handicap}
          </Base>
        )}
      </View>

      <View style={classes("flex-row align-center gap-12 h-40")}>
        {game.club_name !== "" && (
          <>
            <Base size={22} wordBreak numberOfLines={1}>
              {game.club_name}
            </Base>
            <View style={classes("w-2 h-20 bg-gray")} />
          </>
        )}
        <Base size={22} wordBreak numberOfLines={1} color={palette.blue}>
          {game.center_name}
        </Base>
        {isLane && (
          <Picture
            source={laneBadge}
            color="transparent"
            label="자동기록"
            style={classes("w-34 h-34")}
          />
        )}
      </View>

      <View style={classes("flex-row justify-space-between align-flex-end gap-16 mt-14")}>
        <View style={classes("flex flex-row flex-wrap gap-6")}>
          {playedGames(game).map((played) => (
            <GameBadge key={played.number} game={played} />
          ))}
        </View>
        <View style={classes("align-flex-end")}>
          <Base size={30} isBold>
            {game.sum}
          </Base>
          <Base size={50} isBold color={high ? palette.red : palette.blue}>
            {game.avr}
          </Base>
        </View>
      </View>

      <View style={classes("position-absolute left-0 right-0 bottom-0")}>
        <View
          style={[
            classes(`h-6 ${high ? "bg-red" : "bg-blue"}`),
            { width: `${(Number(game.avr) || 0) / 3}%` },
          ]}
        />
      </View>
    </ScaleButton>
  );

  return (
    <View style={classes("mx-30 mb-24")}>
      {card}
      {/* Outside the card, as buttons must not be nested. */}
      {action && <View style={classes("position-absolute top-24 right-22")}>{action}</View>}
    </View>
  );
}

/**
 * The visible label is just three dots, so the aria-label tells screen readers what the button
 * does. hitSlop widens the area that reacts to a touch without changing the layout.
 */
function SettingsButton({ onPress }: { onPress: () => void }) {
  return (
    <ScaleButton
      scale={1.1}
      hitSlop={vw(20)}
      aria-label="기록 수정 및 삭제"
      onPress={onPress}
      style={classes("w-60 h-44 flex-center")}
    >
      <Base size={40} isBold color={palette.gray200} style={classes("lh-24")}>
        ...
      </Base>
    </ScaleButton>
  );
}

/**
 * Hands over the record's own id, not the game and club ids that open uses.
 */
function AttachButton({ game: { record_idx } }: { game: ScoreRecord }) {
  return (
    <ScaleButton
      hitSlop={vw(20)}
      onPress={() => navigate("GamesLpsCreate", { record_idx })}
      style={classes("h-44 px-18 rounded-22 flex-center border-2 border-blue")}
    >
      <Base size={20} isBold color={palette.blue}>
        자동기록하기
      </Base>
    </ScaleButton>
  );
}
