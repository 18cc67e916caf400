import type { FlashListRef } from "@shopify/flash-list";
import { QueryClientProvider } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";

import { queryClient } from "@/core/query";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { EventCard, type EventPost } from "../cards/EventCard";
import { Carousel } from "../Carousel";
import { FloatingActions } from "../lists/FloatingActions";
import { FloatingFooterFlatList } from "../lists/FloatingFooterFlatList";
import { GoToSearch } from "../lists/GoToSearch";
import { startMouseDrag } from "../lists/mouseDrag";
import { PagedList } from "../lists/PagedList";
import { useInfiniteList } from "../lists/useInfiniteList";
import { useScrollActions } from "../lists/useScrollActions";
import { Tab } from "../tabs/Tab";
import { Tabs } from "../tabs/Tabs";
import { refuse, samplePost } from "./samplePosts";

const PAGE = 20;
const POSTS = 1000;
const FAILING_PAGE = 3;
const SLOW_PAGE = 5;

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
const failed = new Set<number>();

/** A server of one list: page 3 fails the first time, page 5 is slow, page 51 is empty. */
async function getPosts(page: number): Promise<EventPost[]> {
  await wait(page === SLOW_PAGE ? 3000 : 250);
  if (page === FAILING_PAGE && !failed.has(page)) {
    failed.add(page);
    return refuse("잠시 후 다시 시도해주세요.");
  }
  const first = (page - 1) * PAGE;
  return Array.from({ length: Math.max(Math.min(PAGE, POSTS - first), 0) }, (_, index) =>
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

function Scripted({ name, getPage }: { name: string; getPage: () => Promise<EventPost[]> }) {
  const list = useInfiniteList({
    queryKey: ["gallery", name],
    getPage,
    idOf: (post) => post.post_idx,
  });
  return (
    <PagedList
      list={list}
      empty="아직 올라온 글이 없어요."
      contentContainerStyle={classes("px-30")}
      renderItem={() => null}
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

function CarouselDemo() {
  const steps = ["날짜와 볼링장", "게임 방식", "참가비"];
  return (
    <View style={classes("gap-60 py-40 px-30")}>
      <Carousel
        data={steps}
        width={vw(660)}
        renderItem={({ item, index }) => (
          <View style={classes("h-300 mx-10 rounded-20 bg-light-sky flex-center")}>
            <Base size={32} isBold>
              {index + 1}. {item}
            </Base>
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

const demos = {
  "카드 1,000장": ThousandCards,
  "빈 목록": () => <Scripted name="empty" getPage={async () => []} />,
  실패: () => (
    <Scripted
      name="failing"
      getPage={async () => {
        await wait(400);
        return refuse("연결이 원활하지 않습니다.");
      }}
    />
  ),
  "첫 로딩": () => <Scripted name="pending" getPage={() => new Promise(() => {})} />,
  "떠 있는 버튼": FloatingFooterDemo,
  캐러셀: CarouselDemo,
};

export default function Section() {
  const { height } = useWindowDimensions();
  const [shown, setShown] = useState(0);
  useEffect(startMouseDrag, []);

  return (
    <QueryClientProvider client={queryClient}>
      <Tabs
        titleSize={24}
        titleBold={(index) => index === shown}
        containerStyles={classes("px-0 mx-0")}
        tabStyles={classes("mx-0 px-10")}
        contentStyles={[classes("mx-n30 mb-n30"), { height: height - 240 }]}
        onChange={setShown}
      >
        {Object.entries(demos).map(([title, Demo], index) => (
          <Tab key={title} title={title} active={index === 0}>
            <Demo />
          </Tab>
        ))}
      </Tabs>
    </QueryClientProvider>
  );
}
