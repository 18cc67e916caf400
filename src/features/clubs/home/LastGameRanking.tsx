/*
 * Shows the ranking of the club's last game in two tabs, by total pins and by best single game.
 * LastGameRanking first loads the game, and only then can the tabs ask for ranks, since they need
 * its id. Each tab runs its own query and draws one RankRow per entry, in the order the server
 * sent them. The first place gets a Ribbon and the others a plain number.
 */
import { useQuery } from "@tanstack/react-query";
import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { FailedSection } from "@/ui/lists/FailedSection";
import { Picture } from "@/ui/media/Picture";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { goLastGame } from "../games/openGame";
import type { Club } from "../types";
import { lastGameQuery, lastRanksQuery } from "./queries";
import { SectionLink } from "./SectionLink";
import type { LastGame, LastGameRankRow, LastGameRankType } from "./types";

export function LastGameRanking({ club }: { club: Club }) {
  const { data: game } = useQuery(lastGameQuery(club.id));
  // The query answers null when there is no last game, and data is undefined while it loads or
  // after it fails. In each case the whole section is left out, heading included.
  if (!game) return null;
  return (
    <View style={classes("pt-58")}>
      <LastGameTitle club={club} game={game} />
      <Tabs activeLineColor={palette.dark} containerStyles={classes("mx-0 px-0 mt-10")}>
        <Tab title="총핀" active>
          <LastGameRankingMembers clubId={club.id} gameId={game.id} />
        </Tab>
        <Tab title="단게임">
          <LastGameRankingMembers clubId={club.id} gameId={game.id} type="one" />
        </Tab>
      </Tabs>
    </View>
  );
}

function LastGameTitle({ club, game }: { club: Club; game: LastGame }) {
  return (
    <SectionLink
      caption="최근 정모 랭킹"
      title={game.title}
      onPress={() => goLastGame(club, game)}
    />
  );
}

interface LastGameRankingMembersProps {
  clubId: number;
  gameId: number;
  type?: LastGameRankType;
}

/**
 * The type is part of the query key, so the two tabs are cached apart and do not overwrite each
 * other. The kept height is the padding of 30 above and below plus three rows of 150, which makes
 * 510. It is given up on a failed first load, where the retry message takes the place of the rows.
 */
function LastGameRankingMembers({ clubId, gameId, type = "sum" }: LastGameRankingMembersProps) {
  const {
    data: rows = [],
    isLoadingError,
    refetch,
  } = useQuery(lastRanksQuery(clubId, { gameId, type }));
  // The height of three rows is kept, so that the page does not jump while a tab loads.
  return (
    <View style={classes(`p-30 bg-slate50 ${rows.length === 0 && !isLoadingError && "h-510"}`)}>
      <View style={classes("rounded-20 overflow-hidden bg-white")}>
        {isLoadingError && (
          <FailedSection onRetry={() => void refetch()}>랭킹을 불러오지 못했습니다.</FailedSection>
        )}
        {rows.map((row, index) => (
          <RankRow key={index} row={row} rank={index + 1} type={type} />
        ))}
      </View>
    </View>
  );
}

/**
 * The rank is the position in the list plus one, so equal scores still get different ranks.
 */
function RankRow({
  row,
  rank,
  type,
}: {
  row: LastGameRankRow;
  rank: number;
  type: LastGameRankType;
}) {
  // The large figure is the best game in one ranking and the average in the other. The total
  // appears above it only for "sum", since rows of the other ranking do not carry it.
  const score = type === "one" ? row.bestScore : row.average;
  return (
    <View
      testID="rank"
      style={classes(
        `h-150 px-30 flex-row align-center gap-20 ${rank > 1 && "border-top-2 border-slate50"}`,
      )}
    >
      <View style={classes("w-64 h-full align-center")}>
        {rank === 1 ? (
          <Ribbon />
        ) : (
          <View style={classes("flex justify-center")}>
            <Rank rank={rank} color={palette.black} />
          </View>
        )}
      </View>
      <Picture
        source={picture(row)}
        fallback={picture()}
        style={classes("w-100 h-100 rounded-50")}
      />
      <Base size={26} isBold numberOfLines={1} style={classes("flex")}>
        {row.clubNickName}
      </Base>
      <View style={classes("align-flex-end")}>
        {type === "sum" && (
          <Base size={30} color={palette.stone700} style={classes("lh-38")}>
            {row.sum}
          </Base>
        )}
        <Base size={50} isBold color={scoreColor(score)} style={classes("lh-60")}>
          {score}
        </Base>
      </View>
    </View>
  );
}

function Rank({ rank, color }: { rank: number; color: string }) {
  return (
    <Base size={30} isBold color={color}>
      {rank}
      <Base size={22} isBold color={color}>
        위
      </Base>
    </Base>
  );
}

/**
 * The ribbon's tail is not cut out but painted over: a white triangle with its tip at the top
 * centre (27.5 of 55) lies on the lower edge. It must match the white background of the row to
 * look like a notch.
 */
function Ribbon() {
  return (
    <LinearGradient
      colors={[palette.blue, palette.red]}
      style={classes("w-55 h-110 pb-10 flex-center")}
    >
      <Rank rank={1} color={palette.white} />
      <Drawing
        shapes={[{ area: "M0 19L27.5 0L55 19Z" }]}
        grid={[55, 19]}
        width={vw(55)}
        height={vw(19)}
        color={palette.white}
        style={classes("absolute left-0 bottom-n1")}
      />
    </LinearGradient>
  );
}
