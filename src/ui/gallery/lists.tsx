/*
 * Runs the kit's lists, tabs and carousels against made-up servers, one demo to a tab. The list
 * demos hand a getPage function to useInfiniteList, which supplies the list that PagedList draws,
 * so each server decides which state is seen: full, empty, failing, pending or growing. Some
 * servers keep their memory in module variables, which last when a demo is closed and opened
 * again.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import { useRef, useState, type ReactElement } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";

import { reloadBoardAction } from "@/core/store/slices/reloadReducer";
import { useAppDispatch } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { clamp } from "@/core/utils/numbers";
import { wait } from "@/core/utils/wait";

import { Base } from "../Base";
import { EventCard, type EventPost } from "../cards/EventCard";
import { Carousel, type CarouselHandle } from "../Carousel";
import { Material } from "../fields/Material";
import { FloatingActions } from "../lists/FloatingActions";
import { FloatingFooterFlatList } from "../lists/FloatingFooterFlatList";
import { GoToSearch } from "../lists/GoToSearch";
import { NoSearchResult } from "../lists/NoSearchResult";
import { PagedList } from "../lists/PagedList";
import type { GetPage } from "../lists/paging";
import { useInfiniteList } from "../lists/useInfiniteList";
import { SLOW_REFRESH } from "../lists/useRefreshing";
import { useReloadFlag } from "../lists/useReloadFlag";
import { useScrollActions } from "../lists/useScrollActions";
import { ScaleButton } from "../ScaleButton";
import { Tab } from "../tabs/Tab";
import { Tabs } from "../tabs/Tabs";
import { pagerProps } from "../tabs/pagerProps";
import { TopTabBar } from "../tabs/TopTabBar";
import { Open } from "./Open";
import { refuse, samplePost } from "./samplePosts";

const PAGE = 20;
const POSTS = 1000;
const FAILING_PAGE = 3;
const SLOW_PAGE = 5;

/**
 * Pages requested so far, kept for the life of the module. Page 3 therefore fails once and works
 * on a retry, even after the demo is mounted anew.
 */
const asked = new Set<number>();

/** A server of one list: at first page 3 fails and page 5 is slow; page 51 is empty. */
async function getPosts(page: number): Promise<EventPost[]> {
  const isFirst = !asked.has(page);
  // Marked before the wait and the refusal, so a failed request counts as the first one too.
  asked.add(page);
  await wait(isFirst && page === SLOW_PAGE ? 6000 : 250);
  if (isFirst && page === FAILING_PAGE) return refuse("잠시 후 다시 시도해주세요.");
  // Page 50 starts after 980 and gives posts 981 to 1000. Page 51 starts after 1000, which leaves
  // 0, and the clamp keeps later pages from asking for a negative length.
  const first = (page - 1) * PAGE;
  return Array.from({ length: clamp(POSTS - first, 0, PAGE) }, (_, index) =>
    samplePost(first + index + 1),
  );
}

function ThousandCards() {
  const list = useInfiniteList({
    queryKey: ["gallery", "posts"],
    getPage: getPosts,
    idOf: (post) => post.post_idx,
  });
  const { createButton, onScroll } = useScrollActions();
  // Reaches the list itself for the button that scrolls to the top. The list's onScroll feeds
  // useScrollActions, whose createButton then decides whether the floating actions are shown.
  const flatList = useRef<FlashListRef<EventPost>>(null);

  return (
    <>
      <PagedList
        ref={flatList}
        list={list}
        empty="아직 올라온 글이 없어요."
        contentContainerStyle={classes("px-30 pt-30")}
        onScroll={onScroll}
        ListHeaderComponent={<GoToSearch onPress={() => {}} />}
        getItemType={(post) => (post.file_path ? "picture" : "text")}
        renderItem={({ item }) => <EventCard post={item} style={classes("py-20")} />}
      />
      <FloatingActions
        shown={createButton}
        onCreate={() => {}}
        onTop={() => flatList.current?.scrollToTop({ animated: true })}
      />
    </>
  );
}

interface ScriptedProps {
  name: string;
  getPage: GetPage<EventPost>;
  header?: ReactElement;
}

/**
 * The name is part of the query key, so each demo needs its own; two with the same name would
 * share their pages.
 */
function Scripted({ name, getPage, header }: ScriptedProps) {
  const list = useInfiniteList({
    queryKey: ["gallery", name],
    getPage,
    idOf: (post) => post.post_idx,
  });
  // Ties the list to a flag in the store, so another part of the app can ask for a refresh without
  // holding this list.
  useReloadFlag("reloadBoard", list.refresh);
  return (
    <PagedList
      list={list}
      empty="아직 올라온 글이 없어요."
      contentContainerStyle={classes("px-30")}
      minRefreshTime={SLOW_REFRESH}
      ListHeaderComponent={header}
      renderItem={({ item }) => <EventCard post={item} style={classes("py-20")} />}
    />
  );
}

let written = 0;

/** Each time page 1 is asked for, somebody has written one more post. */
async function getGrowingPosts(page: number) {
  await wait(250);
  if (page === 1) written += 1;
  // The highest post number on this page, counting down. With one post written, page 1 holds 61 to
  // 42, page 2 holds 41 to 22, page 3 holds 21 to 2 and page 4 only post 1. Each new post moves
  // these borders by one, so pages fetched before and after it don't line up.
  const newest = 60 + written - (page - 1) * PAGE;
  return Array.from({ length: clamp(newest, 0, PAGE) }, (_, index) => samplePost(newest - index));
}

function GrowingPosts() {
  const dispatch = useAppDispatch();
  // Goes through the store instead of calling refresh, since the list lives inside Scripted and
  // hears of new posts by the flag.
  const raiseFlag = () => dispatch(reloadBoardAction(true));
  return (
    <Scripted
      name="growing"
      getPage={getGrowingPosts}
      header={
        <ScaleButton onPress={raiseFlag} style={classes("h-90 flex-center rounded-20 bg-slate50")}>
          <Base>다른 화면에서 글을 썼어요</Base>
        </ScaleButton>
      }
    />
  );
}

function FloatingFooterDemo() {
  return (
    <FloatingFooterFlatList
      contentContainerStyle={classes("px-30")}
      data={Array.from({ length: 60 }, (_, index) => `${index + 1}번 레인`)}
      renderItem={({ item }) => <Base style={classes("py-24")}>{item}</Base>}
      FloatingComponent={
        <View style={classes("h-100 m-20 rounded-20 bg-blue flex-center")}>
          <Base isBold color="white">
            참석합니다
          </Base>
        </View>
      }
    />
  );
}

function Panels() {
  const steps = ["날짜와 볼링장", "게임 방식", "참가비"];
  // The first carousel can't be swiped, so its buttons move it through this handle. The remainder
  // wraps the last step round: index 0 goes to 1, 1 to 2, and 2 back to 0. The second one moves by
  // itself every 2000 ms.
  const wizard = useRef<CarouselHandle>(null);
  return (
    <View style={classes("gap-60 py-40 px-30")}>
      <Tabs>
        <Tab title="클럽" active>
          <Base style={classes("py-30")}>가입한 클럽이 여기에 나와요.</Base>
          <Material label="클럽 찾기" />
        </Tab>
        <Tab title="친구">
          <Base style={classes("py-30")}>친구를 맺은 볼러가 여기에 나와요.</Base>
          <Material label="친구 찾기" />
        </Tab>
      </Tabs>
      <Carousel
        data={steps}
        ref={wizard}
        width={vw(660)}
        scrollEnabled={false}
        renderItem={({ item, index }) => (
          <View style={classes("h-300 mx-10 gap-30 rounded-20 bg-light-sky flex-center")}>
            <Base size={32} isBold>
              {index + 1}. {item}
            </Base>
            <Open
              name={`${index + 1}단계 마치기`}
              onPress={() => wizard.current?.snapToItem((index + 1) % steps.length)}
            />
          </View>
        )}
      />
      <Carousel
        data={steps}
        width={vw(660)}
        autoplay
        autoplayInterval={2000}
        paginationStyle={{ activeColor: "#e30250" }}
        renderItem={({ item }) => (
          <View style={classes("h-200 mx-10 rounded-20 bg-pink flex-center")}>
            <Base size={32}>{item}</Base>
          </View>
        )}
      />
    </View>
  );
}

/**
 * Created once, outside any component. Made during a render, it would be a new component type each
 * time, and its screens would lose their state.
 */
const Top = createMaterialTopTabNavigator();

function Lanes() {
  return (
    <ScrollView contentContainerStyle={classes("p-30 gap-30")}>
      {Array.from({ length: 40 }, (_, index) => (
        <Base key={index}>{index + 1}번 레인</Base>
      ))}
    </ScrollView>
  );
}

/**
 * The marked name must match a screen's name below exactly.
 */
function TopTabs() {
  return (
    <Top.Navigator {...pagerProps} tabBar={(bar) => <TopTabBar {...bar} marked={["모임"]} />}>
      <Top.Screen name="홈" component={Lanes} />
      <Top.Screen name="모임" component={Lanes} />
      <Top.Screen name="게시판" component={Panels} />
    </Top.Navigator>
  );
}

/**
 * Keys are the tab titles, shown in the order written. The arrow components are defined here, not
 * during a render, so their types stay the same and the demos aren't remounted.
 */
const demos = {
  "카드 1,000장": ThousandCards,
  "빈 목록": () => <Scripted name="empty" getPage={async () => []} />,
  // Refuses every request after 400 ms, so a retry fails as well, unlike page 3 of the thousand
  // cards.
  실패: () => (
    <Scripted
      name="failing"
      getPage={async () => {
        await wait(400);
        return refuse("연결이 원활하지 않습니다.");
      }}
    />
  ),
  "검색 결과 없음": () => <NoSearchResult keyword="핀크러시" noun="클럽" />,
  "첫 로딩": () => <Scripted name="pending" getPage={() => new Promise(() => {})} />,
  "새 글": GrowingPosts,
  "떠 있는 버튼": FloatingFooterDemo,
  "탭과 캐러셀": Panels,
  "상단 탭": TopTabs,
};

export default function Section() {
  // The demos scroll by themselves inside Gallery's ScrollView, so they need a bounded height;
  // without one a list could grow to its full length and draw every row. The negative margins
  // cancel the page's padding of 30.
  const { height } = useWindowDimensions();
  // Follows the open tab through onChange so that its title can be bold. It starts at 0 to agree
  // with the tab marked active below.
  const [shown, setShown] = useState(0);

  return (
    <Tabs
      titleSize={24}
      titleBold={(index) => index === shown}
      containerStyles={classes("px-0 mx-0 flex-wrap")}
      tabStyles={classes("h-64 mx-0 px-10")}
      contentStyles={[classes("mx-n30 mb-n30"), { height: height - 240 }]}
      onChange={setShown}
    >
      {Object.entries(demos).map(([title, Demo], index) => (
        <Tab key={title} title={title} active={index === 0}>
          <Demo />
        </Tab>
      ))}
    </Tabs>
  );
}
