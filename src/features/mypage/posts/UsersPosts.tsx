/*
 * Sets up three tabs over the same list component, which differ in the type of posts they ask for
 * and in their empty text. Swiping and sliding are off, so pages change at once.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from "@react-navigation/material-top-tabs";

import { classes } from "@/core/styles";
import { pagerProps } from "@/ui/tabs/pagerProps";

import { PostList } from "./PostList";
import type { UsersPostsTab } from "./types";
import { UserPostsTabBar } from "./UserPostsTabBar";

/**
 * Typing the routes by `UsersPostsTab` makes the compiler refuse a screen name that links
 * elsewhere couldn't use.
 */
const Tabs = createMaterialTopTabNavigator<Record<UsersPostsTab, undefined>>();

/**
 * These stay outside the component: created during render, they would be new components each time,
 * and their lists would remount and lose the chosen board.
 */
const Posts = () => <PostList type="posts" emptyText="😥 작성한 게시글이 없습니다." />;
const Comments = () => <PostList type="comments" emptyText="😥 작성한 댓글이 없습니다." />;
const Likes = () => <PostList type="posts-liked" emptyText="😥 관심글이 없습니다." />;

const renderTabBar = (bar: MaterialTopTabBarProps) => <UserPostsTabBar {...bar} />;

/** The posts that the member wrote, commented on and liked. */
export default function UsersPosts() {
  return (
    <Tabs.Navigator
      {...pagerProps}
      backBehavior="none"
      tabBar={renderTabBar}
      screenOptions={{
        swipeEnabled: false,
        animationEnabled: false,
        sceneStyle: classes("bg-white"),
      }}
    >
      <Tabs.Screen name="Posts" component={Posts} options={{ tabBarLabel: "게시물" }} />
      <Tabs.Screen name="Comments" component={Comments} options={{ tabBarLabel: "댓글" }} />
      <Tabs.Screen name="Likes" component={Likes} options={{ tabBarLabel: "관심글" }} />
    </Tabs.Navigator>
  );
}
