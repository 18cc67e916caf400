/*
 * Stacks the home tab's sections between the product and banner rows and the footer. Each section
 * runs its own query and maps the posts to cards inside a shared titled frame, so a slow or failed
 * one leaves the others alone. They differ in what they show without posts: some keep their
 * heading, others vanish.
 */
import { useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import type { PlainRoutePath } from "@/core/navigation/navigate";
import { classes, vw } from "@/core/styles";
import { FreeCard } from "@/features/posts/shared/FreeCard";
import { TodaybestProductsMain } from "@/features/rewards/shared/TodaybestProductsMain";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";
import { EventCard } from "@/ui/cards/EventCard";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

import { freePostsQuery, sectionQuery } from "../queries";
import { ContentsBanner } from "./ContentsBanner";
import { Footer } from "./Footer";
import { NoticeCard2 } from "./NoticeCard2";
import { CompetitionTile, PublicityTile } from "./tiles";

/** Everything below the shortcuts. Each section loads, and fails, by itself. */
export function MainPosts() {
  return (
    <View style={classes("gap-64")}>
      <View>
        <TodaybestProductsMain />
        <ContentsBanner />
      </View>
      <CompetitionPosts />
      <FreePosts />
      <EventPosts />
      <PublicityPosts />
      <NoticePosts />
      <Footer />
    </View>
  );
}

/**
 * The heading stays whatever the query does. While it is pending, an empty block of 410 keeps the
 * strip's height; after a failure or an empty answer the strip has no tiles.
 */
function CompetitionPosts() {
  const { data: posts, isPending } = useQuery(sectionQuery("competition"));
  return (
    <Section title="📢 대회소식" root="CompetitionsIndex">
      <Strip>
        {isPending && <View style={classes("h-410")} />}
        {posts?.map((post) => (
          <CompetitionTile key={post.post_idx} post={post} />
        ))}
      </Strip>
    </Section>
  );
}

function FreePosts() {
  const { data: posts, isError, error, refetch } = useQuery(freePostsQuery());
  // The skeleton stands only while there is neither data nor an error. Retrying a query that has
  // no data resets it to pending, so the skeleton returns then.
  if (!posts && !isError) return <HomePostsSkeleton />;
  // Posts already held win over an error: a failed refetch leaves the old cards in place, and the
  // failure notice appears only when there is nothing to show. An empty list gets its own message.
  return (
    <Section title="📮 볼링 자유게시판" root="FreesIndex">
      {/* These cards bring their own space above and below. */}
      <View style={classes("px-30 my-n20")}>
        {!posts && <FailedNotice error={error} onRetry={() => void refetch()} />}
        {posts?.length === 0 && <ListNotice kind="empty">등록된 게시글이 없습니다.</ListNotice>}
        {posts?.map((post) => (
          <FreeCard key={post.post_idx} post={post} />
        ))}
      </View>
    </Section>
  );
}

/**
 * No placeholder and no failure notice here: until posts arrive the heading stands alone.
 */
function EventPosts() {
  const { data: posts } = useQuery(sectionQuery("event"));
  return (
    <Section title="🌈 이벤트 게시판" root="EventsIndex">
      <View style={classes("px-30 gap-40")}>
        {posts?.map((post) => (
          <EventCard key={post.post_idx} post={post} />
        ))}
      </View>
    </Section>
  );
}

function PublicityPosts() {
  const { data: posts } = useQuery(sectionQuery("publicity"));
  // Loading, failure and an empty board all hide the section together with its heading.
  if (!posts?.length) return null;
  // The escapes in the title are a zero-width joiner and a variation selector, invisible
  // characters that fuse the figure and the sign into one emoji. Losing them would split it in
  // two.
  return (
    <Section title={"🙋🏻\u200D♀\uFE0F 함께해요! 클럽홍보 게시판"} root="PublicitiesIndex">
      <Strip>
        {posts.map((post) => (
          <PublicityTile key={post.post_idx} post={post} />
        ))}
      </Strip>
    </Section>
  );
}

function NoticePosts() {
  const { data: posts } = useQuery(sectionQuery("notice"));
  if (!posts?.length) return null;
  return (
    <Section title="🎤 토브린에서 알려드려요! 공지게시판" root="NoticesIndex">
      <View style={classes("px-30 gap-40")}>
        {posts.map((post) => (
          <NoticeCard2 key={post.post_idx} notice={post} />
        ))}
      </View>
    </Section>
  );
}

interface SectionProps {
  title: string;
  root: PlainRoutePath;
  children: ReactNode;
}

/**
 * Only the title gets side padding. The children bring their own, so a strip can scroll right up
 * to the screen's edges.
 */
function Section({ title, root, children }: SectionProps) {
  return (
    <View>
      <View style={classes("px-30")}>
        <CategoryTitle title={title} root={root} />
      </View>
      {children}
    </View>
  );
}

/**
 * The padding belongs to the scrolled content, not the frame, so it moves away with the tiles.
 */
function Strip({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={classes("px-30 gap-20")}
    >
      {children}
    </ScrollView>
  );
}

/**
 * The heights are a title bar and four rows: 42 + 4 × 120, plus four gaps of 24, makes 618 units.
 * They repeat, so the position serves as the key; the list is fixed.
 */
function HomePostsSkeleton() {
  return (
    <View style={classes("nh-660 px-30 gap-24")}>
      {[42, 120, 120, 120, 120].map((height, place) => (
        <SkeletonBlock key={place} width={vw(660)} height={vw(height)} />
      ))}
    </View>
  );
}
