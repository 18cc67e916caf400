import { type ReactNode, useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { captures } from "@/platform/captures";
import { share } from "@/platform/share";

import { AroundCards, type CardName } from "./Card";
import { CardPicture } from "./CardPicture";
import { Garland } from "./Garland";
import { MonthlyEver } from "./MonthlyEver";
import { Profile } from "./Profile";
import type { SummaryUser } from "./types";
import { Stats } from "./Stats";
import { YearlyAvr } from "./YearlyAvr";
import { YearlyHonors } from "./YearlyHonors";
import { YearlyRanks } from "./YearlyRanks";

interface DiaryProps {
  /** The year that it covers. */
  year: number;
  summaryUser: SummaryUser;
  memberId?: number;
  isOwn: boolean;
}

/** The cards of a year, one under the other. One's own can be shared as pictures. */
export function Diary({ year, summaryUser, memberId, isOwn }: DiaryProps) {
  const [seen, setSeen] = useState(0);
  const [shared, setShared] = useState<CardName>();
  const picture = useRef<View>(null);

  // In steps: nothing needs to be drawn anew for every point of a scroll.
  const see = (bottom: number) => setSeen(Math.max(seen, Math.floor(bottom / 40) * 40));

  async function send() {
    try {
      const file = await captures.take(picture, { quality: 0.9 });
      await share.file(file, `tovrin-${year}-${shared}.jpg`);
    } catch {
      flash("이미지 저장에 실패했습니다.");
    }
    setShared(undefined);
  }

  const of = { memberId };
  const cards: Record<CardName, ReactNode> = {
    average: <YearlyAvr {...of} year={year} summaryUser={summaryUser} />,
    ranks: <YearlyRanks {...of} />,
    months: <MonthlyEver {...of} year={year} />,
    figures: <Stats {...of} />,
    honors: <YearlyHonors {...of} summaryUser={summaryUser} />,
  };

  return (
    <View style={classes("flex overflow-hidden")}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={60}
        onLayout={({ nativeEvent }) => see(nativeEvent.layout.height)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          see(contentOffset.y + layoutMeasurement.height)
        }
        contentContainerStyle={classes("align-center pb-80 gap-30")}
      >
        <Garland />
        <View style={classes("w-660 mb-6")}>
          <Profile user={summaryUser} />
        </View>
        <AroundCards value={{ seen, shared, onShare: isOwn ? setShared : undefined }}>
          {cards.average}
          {cards.ranks}
          {cards.months}
          {cards.figures}
          {cards.honors}
        </AroundCards>
      </ScrollView>
      {shared && (
        <CardPicture ref={picture} year={year} user={summaryUser} onReady={() => void send()}>
          {cards[shared]}
        </CardPicture>
      )}
    </View>
  );
}
