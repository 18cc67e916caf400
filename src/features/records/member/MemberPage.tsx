import { useRef, useState, type ReactElement } from "react";
import { View, type SectionList } from "react-native";

import { QUERY_KEY, queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { FloatingFooterSectionList } from "@/ui/lists/FloatingFooterSectionList";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { ToTopListOffsetButton } from "@/ui/lists/ToTopListOffsetButton";

import { AverageCard } from "../averages/AverageCard";
import { MyRecords } from "../games/MyRecords";
import { MY_QUERY_KEYS, useMemberInfo, useRecordsSummary } from "../queries";
import { CenterRecords } from "./CenterRecords";
import { MemberPageSkeleton } from "./MemberPageSkeleton";
import { MyClubs } from "./MyClubs";
import { PracticeButton } from "./PracticeButton";
import { RecordFilter, useRecordFilter } from "./RecordFilter";
import { UserInfo } from "./UserInfo";

/** The spinner of a pull shows for at least so long, in ms. */
const SHORTEST_REFRESH = 1300;

interface Section {
  key: string;
  data: ReactElement[];
}

/** Who a member is and how the member bowls. */
export function MemberPage({ memberId }: { memberId: number | undefined }) {
  const list = useRef<SectionList<ReactElement, Section>>(null);
  const [loaded, setLoaded] = useState(false);
  const profile = useMemberInfo(memberId);
  const info = profile.data;
  // Without either of the two there is no page to show.
  const failed = [profile, useRecordsSummary(memberId)].find(
    ({ isLoadingError, isFetching }) => isLoadingError && !isFetching,
  );
  const { filter, onChangeTab } = useRecordFilter(info?.my_club);
  const isOwn = useUser()?.member_idx === String(memberId);

  const reload = () =>
    [MY_QUERY_KEYS.all, QUERY_KEY.RECORDS.SUMMARY(memberId ?? 0)].map((queryKey) =>
      queryClient.invalidateQueries({ queryKey }, { throwOnError: true }),
    );

  async function onRefresh() {
    const pause = new Promise((resolve) => setTimeout(resolve, SHORTEST_REFRESH));
    const answers = await Promise.allSettled([pause, ...reload()]);
    const failure = answers.find((answer) => answer.status === "rejected");
    if (failure) throw failure.reason;
  }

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
            <View style={[classes("h-90 flex-center"), { pointerEvents: "box-none" }]}>
              {isOwn && memberId && <PracticeButton memberId={memberId} />}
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
            <FailedNotice error={failed.error} onRetry={() => void Promise.allSettled(reload())} />
          ) : (
            <MemberPageSkeleton />
          )}
        </View>
      )}
    </View>
  );
}
