/*
 * Draws a board's search screen from a single `search` object: a header with the field, the kinds
 * of search and the number of hits, above a paged list of cards. Nothing is stored here. Typing,
 * choosing a kind and submitting call that object's methods, and the results come back as its new
 * values on the next render. Callers shape the look through the card renderer, skeleton, banner
 * and grey setting.
 */
import type { ReactElement } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { AdManagerBanner, type BannerPlace } from "@/core/ads/AdManagerBanner";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { PostCardBase } from "@/ui/cards/post";
import { Chip } from "@/ui/fields/Chip";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Search } from "@/ui/fields/Search";
import { NoSearchResult } from "@/ui/lists/NoSearchResult";
import { PagedList } from "@/ui/lists/PagedList";

import type { BoardPost } from "../../types";
import type { SearchType } from "./types";
import type { BoardSearchState } from "./useBoardSearch";

/**
 * The `Record` type makes a label compulsory for each `SearchType`. Which chips appear, and in
 * what order, is decided by `search.types`.
 */
const labels: Record<SearchType, string> = {
  center_name: "볼링장",
  all: "제목+내용",
  title: "제목",
  content: "내용",
};

export interface BoardSearchLook {
  /**
   * Besides the post, the card receives the term to highlight and whether to do so in the title
   * and in the content.
   */
  renderCard: (card: PostCardBase & { post: BoardPost }, index: number) => ReactElement;
  banner?: BannerPlace;
  /** In place of the rows while a search is under way and there are none. */
  skeleton?: ReactElement;
  /** The rows lie on grey and reach the edges. */
  isGrey?: boolean;
}

interface BoardSearchProps extends BoardSearchLook {
  search: BoardSearchState;
}

/** The search screen of every board; `useBoardSearch` holds its state. */
export function BoardSearch({ search, renderCard, banner, skeleton, isGrey }: BoardSearchProps) {
  const { list, searched, type, hasAnswer, isSearching } = search;
  // Cards highlight the searched term and not `search.text`, which changes as the member types.
  const highlight = searched ?? "";
  // A search by "title" highlights the title alone and one by "content" the content alone. The
  // other kinds, "all" and "center_name", leave both flags true.
  const highlightTitle = type !== "content";
  const highlightContent = type !== "title";

  function renderEmpty() {
    // Comes first, so that a search under way shows the skeleton and not a message that nothing
    // was found.
    if (isSearching && skeleton) return skeleton;
    // The message needs both a term and an answer to it. Before that, as when no search has been
    // made, the space stays blank.
    return searched && hasAnswer ? <NoSearchResult keyword={searched} noun="게시판" /> : <View />;
  }

  // While a search runs without rows, the list is passed on with its state set to "empty", which
  // brings up the element from `renderEmpty`. In the "idle" state a pull to refresh gets a promise
  // that is already resolved, so it ends without a request.
  return (
    <View style={classes(isGrey ? "flex bg-slate50" : "flex")}>
      <PagedList
        // Without rows, only a board that is listed before any search has states of its own.
        list={isSearching && list.rows.length === 0 ? { ...list, state: "empty" } : list}
        empty={renderEmpty()}
        onRefresh={list.state === "idle" ? () => Promise.resolve() : undefined}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isGrey ? undefined : classes("px-30")}
        ListHeaderComponent={
          <SearchHeader
            search={search}
            banner={banner}
            style={isGrey && classes("px-30 bg-white")}
          />
        }
        renderItem={({ item, index }) =>
          renderCard({ post: item, highlight, highlightTitle, highlightContent }, index)
        }
      />
    </View>
  );
}

interface SearchHeaderProps extends Pick<BoardSearchProps, "search" | "banner"> {
  /**
   * May be false, which React Native ignores in a style array; that is the case for boards that
   * aren't grey.
   */
  style: StyleProp<ViewStyle>;
}

/**
 * The prompt to enter a term needs `searched` to be null and the field empty, so the first typed
 * character removes it. The number of hits appears only with a term and reads 0 until `hasAnswer`
 * is true, even if `list.total` already holds a number.
 */
function SearchHeader({ search, banner, style }: SearchHeaderProps) {
  return (
    <View style={[classes("gap-20 py-20"), style]}>
      <Search
        autoFocus
        placeholder="검색어를 입력하세요."
        returnKeyType="done"
        value={search.text}
        onChangeText={search.changeText}
        onSubmitEditing={search.submit}
      />
      <View role="radiogroup" style={classes("flex-row gap-12")}>
        {search.types.map((type) => (
          <Chip
            key={type}
            label={labels[type]}
            isChosen={type === search.type}
            onPress={() => search.chooseType(type)}
          />
        ))}
      </View>
      {search.searched === null && search.text === "" && (
        <InvalidFeedback style={classes("mt-0")}>검색어를 입력해주세요.</InvalidFeedback>
      )}
      {banner && <AdManagerBanner location={banner} />}
      {Boolean(search.searched) && (
        <Base size={28} aria-live="polite" style={classes("mt-10")}>
          검색결과{" "}
          <Base size={28} isBold color={palette.blue}>
            {search.hasAnswer ? (search.list.total ?? 0) : 0}
          </Base>
          개
        </Base>
      )}
    </View>
  );
}
