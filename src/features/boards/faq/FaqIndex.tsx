/*
 * Shows the help screen with two tabs: questions that can be searched, and the user manual. The
 * screen holds the chosen tab, the search and the manual's query, and hands the tabs what they
 * show. Both lists are drawn by the same component, which also covers loading and failure. The
 * text for an empty list is chosen before that, because it differs between the tabs.
 */
import { useQuery, type UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Chip } from "@/ui/fields/Chip";
import { Search } from "@/ui/fields/Search";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { Picture } from "@/ui/media/Picture";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { FaqCard } from "./FaqCard";
import { faqQuery } from "./queries";
import type { Faq } from "./types";
import { CATEGORIES, useFaqSearch } from "./useFaqSearch";

const guidePicture: number = require("@/assets/board/guide.png");

export default function FaqIndex({ route }: RootScreenProps<"FaqIndex">) {
  // The route's `guide` counts only on the first render: it opens the manual, tab 1, instead of
  // the questions.
  const [selected, setSelected] = useState(route.params?.guide ? 1 : 0);
  const search = useFaqSearch();
  // The query belongs to the screen, not to the tab, so the manual starts loading while the
  // questions are still in front.
  const manual = useQuery(faqQuery({ category: "사용설명서" }));

  return (
    <ScrollView
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={classes("pb-100")}
    >
      <Tabs
        titleSize={40}
        titleBold={(index) => index === selected}
        titleStyle={(index) => index !== selected && { color: palette.gray200 }}
        activeLineColor="transparent"
        containerStyles={classes("mx-0 mb-20 gap-40 border-bottom-0")}
        tabStyles={classes("mx-0 px-0")}
        onChange={setSelected}
      >
        <Tab title="자주묻는질문" active={selected === 0}>
          <Questions search={search} />
        </Tab>
        <Tab
          title="사용설명서"
          icon={<Picture source={guidePicture} color="transparent" style={classes("w-44 h-44")} />}
          active={selected === 1}
        >
          {manual.data?.length === 0 ? (
            <ListNotice kind="empty">게시물이 없습니다.</ListNotice>
          ) : (
            <Entries entries={manual.data} query={manual} />
          )}
        </Tab>
      </Tabs>
    </ScrollView>
  );
}

function Questions({ search }: { search: ReturnType<typeof useFaqSearch> }) {
  // The list comes from `found`, not from the query's data, so the previous answer stays visible
  // while a new search loads. The chips follow the search's category instead, and change as soon
  // as one is pressed.
  const { found } = search;
  return (
    <>
      <View style={classes("px-30 pb-20 gap-20")}>
        <Search
          placeholder="제목을 검색하세요."
          returnKeyType="search"
          value={search.keyword}
          onChangeText={search.setKeyword}
          onSubmitEditing={search.submit}
        />
        <View role="radiogroup" style={classes("flex-row flex-wrap gap-12")}>
          {CATEGORIES.map((category) => (
            <Chip
              key={category}
              label={category}
              isChosen={category === search.category}
              onPress={() => search.chooseCategory(category)}
            />
          ))}
        </View>
      </View>
      {found?.entries.length === 0 ? (
        <ListNotice kind="empty">검색결과가 없습니다.</ListNotice>
      ) : (
        <Entries entries={found?.entries} highlight={found?.word} query={search.query} />
      )}
    </>
  );
}

interface EntriesProps {
  /**
   * Undefined until a first answer has arrived; an empty array is an answer.
   */
  entries: Faq[] | undefined;
  highlight?: string;
  query: UseQueryResult;
}

function Entries({ entries, highlight, query }: EntriesProps) {
  // The failure notice appears only when there is nothing to list. Entries that are already there
  // stay in view when a later request fails.
  if (!entries && query.isError)
    return <FailedNotice error={query.error} onRetry={() => void query.refetch()} />;
  // While the first answer is awaited, `entries` is undefined and nothing is rendered. The key is
  // the post's id, so a question found by two searches in a row keeps its card, and stays open if
  // it was. The line on top is left out for the first card, so lines stand only between cards.
  return entries?.map((faq, index) => (
    <FaqCard
      key={faq.post_idx}
      faq={faq}
      highlight={highlight}
      style={index > 0 && classes("border-top-2 border-gray100")}
    />
  ));
}
