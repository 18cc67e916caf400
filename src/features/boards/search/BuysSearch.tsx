/*
 * Searches the market board and offers to register the searched word for alerts. `existKeyword`
 * controls the offer: it starts as true, which hides the button, and turns false only when
 * `checkAlerts` finds the word missing from the user's list. That check runs on a search attempt,
 * and typing again or registering the word sets the flag back to true. `AlertButton` then appears
 * only over a search that has run and still has text.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { BoardSearch } from "@/features/posts/shared/board/BoardSearch";
import { useBoardSearch } from "@/features/posts/shared/board/useBoardSearch";
import { BuyCard } from "@/features/posts/shared/BuyCard";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { marketKeywordsQuery } from "../keywords/queries";
import { BoardListSkeleton } from "../typed/skeletons";
import { useRegisterKeyword } from "./queries";

/**
 * Counted in code points, as `AlertButton` splits the word.
 */
const LONGEST_LABEL = 16;

/** The market's search also offers an alert for the searched word. */
export default function BuysSearch() {
  const client = useQueryClient();
  const user = useUser();
  const register = useRegisterKeyword();
  const [existKeyword, setExistKeyword] = useState(true);
  // A ref beside `search.text`, because `checkAlerts` goes on after an await and would otherwise
  // compare with the text of an older render.
  const typed = useRef("");

  async function checkAlerts() {
    // Guests have no list to compare with; the flag stays true and no button shows.
    if (!user) return;
    const alerts = await client.query(marketKeywordsQuery()).catch(() => undefined);
    // A failed request gives `undefined` and counts as registered, so no offer is made on a guess.
    // An empty list gives false and does bring the offer. The match is exact: a list holding "볼링공"
    // doesn't stop the offer for "볼링".
    setExistKeyword(alerts?.some((one) => one.marketKeywords.keyword === typed.current) ?? true);
  }

  const search = useBoardSearch({
    boardId: BOARD_ID.MARKET,
    clearsResults: true,
    onAttempt: () => void checkAlerts(),
    onChangeText(text) {
      typed.current = text;
      setExistKeyword(true);
    },
  });

  function addAlert() {
    register.mutate(search.text, {
      onSuccess() {
        // Hides the button before leaving, so it isn't offered again on the way back.
        setExistKeyword(true);
        navigate("MarketNotifications");
      },
    });
  }

  return (
    <>
      <BoardSearch
        search={search}
        banner="MARKET_SEARCH"
        skeleton={<BoardListSkeleton />}
        renderCard={(card) => <BuyCard {...card} style={classes("py-20")} />}
      />
      {Boolean(search.searched && search.text) && !existKeyword && (
        <AlertButton keyword={search.text} onPress={addAlert} />
      )}
    </>
  );
}

function AlertButton({ keyword, onPress }: { keyword: string; onPress: () => void }) {
  // Spreading splits by code point, so the cut can't halve an emoji made of two UTF-16 units. A
  // word of 16 is shown whole; one of 17 becomes its first 16 and "...". The accessible label
  // keeps the full word.
  const letters = [...keyword];
  const isLong = letters.length > LONGEST_LABEL;
  return (
    <View
      pointerEvents="box-none"
      style={classes("position-absolute left-0 right-0 bottom-160 align-center")}
    >
      <ScaleButton
        aria-label={`${keyword} 알림 받기`}
        style={classes("flex-row align-center gap-10 h-90 px-40 rounded-45 bg-red shadow2")}
        onPress={onPress}
      >
        <DefaultIcon type="filled-bell" fill={palette.white} />
        <Base size={28} isBold color="white">
          {isLong ? `${letters.slice(0, LONGEST_LABEL).join("")}...` : keyword}
        </Base>
      </ScaleButton>
    </View>
  );
}
