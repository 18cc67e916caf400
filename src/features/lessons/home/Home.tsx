/*
 * Builds the first lesson tab from three queries: running lessons, registrations and the number of
 * nearby lessons. The nearby count holds back the whole page until its first result, while the
 * other two fill their own boxes and fail on their own. Shortcuts and style buttons lead on to the
 * search list, the registrations and the orders. A payment result in the route is handled
 * alongside.
 */
import { useQuery, type UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { useRefetchOnFocusChange } from "@/features/home/shared/useRefetchOnFocusChange";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { FailedSection } from "@/ui/lists/FailedSection";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

import { registrationsQuery } from "../queries";
import { hasSearchFailed } from "../search/queries";
import { LessonButton } from "../shared/LessonButton";
import { StyleButton } from "../shared/StyleButton";
import type { LessonStyle } from "../types";
import { CurrentLessonCard } from "./CurrentLessonCard";
import { currentLessonsQuery, nearbyCountQuery } from "./queries";
import { usePaymentCheck, type HomeProps } from "./usePaymentCheck";

/**
 * Each id is passed on as styleId when its button is pressed, so it has to match the styles known
 * to the search. The array order is the display order.
 */
const styles: LessonStyle[] = [
  { id: 1, name: "기본기", icon: "🎳" },
  { id: 2, name: "클래식", icon: "⛹🏻" },
  { id: 3, name: "투핸드", icon: "🏋🏻" },
  { id: 4, name: "털어치기", icon: "🤽🏽‍♂️" },
  { id: 5, name: "덤리스", icon: "🤾🏻" },
];

export function Home({ navigation, route }: HomeProps) {
  const isMember = useUser() !== undefined;
  const nearby = useQuery(nearbyCountQuery());
  const registrations = useQuery(registrationsQuery());
  // While disabled for a guest this query is pending but not loading, so the first box shows its
  // empty text.
  const current = useQuery({ ...currentLessonsQuery(), enabled: isMember });
  useRefetchOnFocusChange(nearby.refetch);
  useRefetchOnFocusChange(registrations.refetch);
  // A manual refetch runs even on a disabled query, so membership has to be passed here as well.
  useRefetchOnFocusChange(current.refetch, isMember);
  // Like the hooks above, this must stay before the skeleton's early return, because hooks have to
  // run in the same order on every render.
  usePaymentCheck({ navigation, route });

  // The nearby shortcut passes null for no style, and a style button its id, such as 3 for 투핸드.
  const openSearch = (styleId: number | null) =>
    navigate(["LessonNavigator", "Main", "List"], { styleId });

  // isFetched turns true after a first failure too, so a failed count lifts the skeleton and is
  // reported in its own box. It stays true during a retry, when the count is shown as a blank.
  if (!nearby.isFetched) {
    return (
      <View style={classes("flex bg-white p-30 gap-30")}>
        {[1, 2, 3].map((block) => (
          <SkeletonBlock key={block} width={vw(660)} height={vw(180)} />
        ))}
      </View>
    );
  }
  // Data is tested first in each box, so a failed refetch does not hide lessons already loaded.
  // The empty text waits until loading is over. A failed registrations query is reported to
  // members only; a guest sees the empty text.
  return (
    <ScrollView contentContainerStyle={classes("p-30 pb-80 gap-24")}>
      <Box heading="🚀 진행중인 레슨">
        {current.data?.length ? (
          <Carousel
            data={current.data}
            width={vw(600)}
            renderItem={({ item }) => <CurrentLessonCard lesson={item} />}
          />
        ) : current.isLoadingError ? (
          <Failed query={current} />
        ) : (
          !current.isLoading && <Nothing text="현재 진행중인 레슨이 없습니다." />
        )}
      </Box>
      {registrations.data?.length ? (
        <Shortcut label="신청한 레슨" onPress={() => navigate(["LessonNavigator", "Regist"])}>
          신청한 레슨이 있어요
        </Shortcut>
      ) : (
        <Box heading="신청한 레슨">
          {isMember && registrations.isLoadingError ? (
            <Failed query={registrations} />
          ) : (
            !registrations.isLoading && <Nothing text="신청한 레슨이 없습니다." />
          )}
        </Box>
      )}
      {isMember && (
        <Shortcut label="결제 내역" onPress={() => navigate(["OrderNavigator", "List"])}>
          결제 내역
        </Shortcut>
      )}
      {nearby.data === undefined && hasSearchFailed(nearby) ? (
        <Box heading="내주변 레슨">
          <Failed query={nearby} />
        </Box>
      ) : (
        <Shortcut label="내주변 레슨" onPress={() => openSearch(null)}>
          {"내주변에 모집중인 레슨이 \n"}
          <Base size={48} isBold color={palette.blue}>
            {nearby.data ?? (nearby.isPending ? " " : 0)}
          </Base>
          {" 곳이 있어요"}
        </Shortcut>
      )}
      <Box heading="이런 스타일을 배워보고싶어요">
        <View style={classes("flex-row justify-between")}>
          {styles.map((style) => (
            <StyleButton key={style.id} style={style} onPress={() => openSearch(style.id)} />
          ))}
        </View>
      </Box>
    </ScrollView>
  );
}

function Box({ heading, children }: { heading: string; children: ReactNode }) {
  return (
    <View style={classes("p-30 gap-28 rounded-24 bg-white")}>
      <Base size={32} isBold role="heading">
        {heading}
      </Base>
      {children}
    </View>
  );
}

function Nothing({ text }: { text: string }) {
  return (
    <Base size={26} color={palette.gray200} style={classes("py-24 text-center")}>
      {text}
    </Base>
  );
}

/**
 * Retries just the query it is given, so the other boxes keep what they show.
 */
function Failed({ query }: { query: UseQueryResult }) {
  return <FailedSection onRetry={() => void query.refetch()}>불러오지 못했습니다.</FailedSection>;
}

/**
 * The label names the group for screen readers, since the button text is the same in every
 * shortcut. Only the button reacts to a press, not the row.
 */
function Shortcut(props: { label: string; onPress: () => void; children: ReactNode }) {
  return (
    <View
      role="group"
      aria-label={props.label}
      style={classes("flex-row align-center gap-20 p-30 rounded-24 bg-white")}
    >
      <Base size={30} style={classes("flex")}>
        {props.children}
      </Base>
      <LessonButton isSmall text="바로가기" onPress={props.onPress} />
    </View>
  );
}
