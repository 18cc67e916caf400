/*
 * Lays out a member's page as a list of two sections: profile, averages, clubs and centres first,
 * then the games under a sticky filter. The filter's state is held here because the header sets it
 * and the game list reads it. Until the average card reports that it has loaded, a cover hides the
 * list: the skeleton, or a notice with a retry after a failure. The list has to be mounted beneath
 * the cover all the while, since the card that lifts it is one of its rows.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState, type ReactElement } from "react";
import { View, type SectionList } from "react-native";

import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { wait } from "@/core/utils/wait";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { FloatingFooterSectionList } from "@/ui/lists/FloatingFooterSectionList";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { ToTopListOffsetButton } from "@/ui/lists/ToTopListOffsetButton";

import { AverageCard } from "../averages/AverageCard";
import { MyRecords } from "../games/MyRecords";
import { recordsSummaryQuery } from "../queries";
import { CenterRecords } from "./CenterRecords";
import { MemberPageSkeleton } from "./MemberPageSkeleton";
import { MyClubs } from "./MyClubs";
import { PracticeButton } from "./PracticeButton";
import { pageProfileQuery, refetchMemberPage } from "./queries";
import { RecordFilter, useRecordFilter } from "./RecordFilter";
import { UserInfo } from "./UserInfo";

/** The spinner of a pull shows for at least so long, in ms. */
const SHORTEST_REFRESH = 1300;

/**
 * Rows are finished React elements, so `renderItem` hands them back as they are and their own
 * `key` doubles as the list key.
 */
interface Section {
  key: string;
  data: ReactElement[];
}

/** Who a member is and how the member bowls. */
export function MemberPage({ memberId }: { memberId: number }) {
  const list = useRef<SectionList<ReactElement, Section>>(null);
  // Nothing sets this back to false, so later refetches do not bring the skeleton back over a page
  // in use.
  const [loaded, setLoaded] = useState(false);
  const { data: info } = useQuery(pageProfileQuery(memberId));
  // The skeleton goes when the average cards show, so their failure takes its place.
  const summary = useQuery(recordsSummaryQuery(memberId));
  // `isLoadingError` holds only when there is no data at all, so a failed refetch over older
  // figures leaves the page visible. While a retry runs this is false, and the skeleton takes the
  // notice's place again.
  const failed = summary.isLoadingError && !summary.isFetching;
  const { filter, onChangeTab } = useRecordFilter(info?.my_club);
  // The session keeps the id as a string and the page as a number; without the conversion the two
  // would never be equal. With nobody signed in the left side is undefined and the result is
  // false.
  const isOwn = useUser()?.member_idx === String(memberId);

  // The pause runs beside the requests, not after them: answers after 400 ms end the pull at 1300,
  // answers after 2000 ms end it at 2000. `allSettled` waits for every request even when one fails
  // early; the first failure is then thrown on to the refresh control.
  async function onRefresh() {
    const pause = wait(SHORTEST_REFRESH);
    const answers = await Promise.allSettled([pause, ...refetchMemberPage(memberId)]);
    const failure = answers.find((answer) => answer.status === "rejected");
    if (failure) throw failure.reason;
  }

  // The key "2" is what `renderSectionHeader` looks for, so changing it here alone would make the
  // filter vanish. Spreading the filter gives the game list its `type` and `club` as separate
  // props.
  const sections: Section[] = [
    {
      key: "1",
      data: [
        <UserInfo key="user" member={info?.member} />,
        <AverageCard key="averages" memberId={memberId} onLoaded={() => setLoaded(true)} />,
        <MyClubs key="clubs" memberId={memberId} />,
        <CenterRecords key="centers" memberId={memberId} />,
      ],
    },
    { key: "2", data: [<MyRecords key="records" memberId={memberId} {...filter} />] },
  ];

  // The cover comes after the list, so it is painted on top. Its retry goes through `allSettled`
  // because the refetch promises reject on failure, and nobody else would handle that; the failure
  // shows through `summary` instead.
  return (
    <View style={classes("flex bg-white")}>
      <FloatingFooterSectionList
        ref={list}
        sections={sections}
        keyExtractor={(item, index) => item.key ?? String(index)}
        renderItem={({ item }) => item}
        renderSectionHeader={({ section }) =>
          section.key === "2" ? (
            <RecordFilter clubs={info?.my_club ?? []} filter={filter} onChange={onChangeTab} />
          ) : null
        }
        stickySectionHeadersEnabled
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl onRefresh={onRefresh} />}
        FloatingComponentStyle={classes("bottom-100")}
        FloatingComponent={
          loaded && (
            <View pointerEvents="box-none" style={classes("h-90 flex-center")}>
              {isOwn && <PracticeButton memberId={memberId} />}
              <View style={classes("position-absolute right-30")}>
                <ToTopListOffsetButton
                  useShadow
                  toTopFlatListOffset={() =>
                    list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0 })
                  }
                />
              </View>
            </View>
          )
        }
      />
      {(!loaded || failed) && (
        <View style={classes("position-absolute w-full h-full bg-white")}>
          {failed ? (
            <FailedNotice
              error={summary.error}
              onRetry={() => void Promise.allSettled(refetchMemberPage(memberId))}
            />
          ) : (
            <MemberPageSkeleton />
          )}
        </View>
      )}
    </View>
  );
}
