/*
 * Searches members by keyword and lets the user follow them from the results. Submitting sends the
 * trimmed text through a mutation, and the answer is kept in local state, apart from the cached
 * friend lists, so the follow callback has to patch this copy itself.
 */
import { useRef, useState } from "react";
import { FlatList, View } from "react-native";

import { classes } from "@/core/styles";
import type { Friend } from "@/features/rankings/types";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Search } from "@/ui/fields/Search";

import { FriendCard } from "./FriendCard";
import { patchMember } from "./lists";
import { NoFriends } from "./NoFriends";
import { useSearchFriends } from "./queries";

export default function FriendsSearch() {
  const [typed, setTyped] = useState("");
  const [wasSubmitted, setWasSubmitted] = useState(false);
  // Undefined until the first answer, which keeps the text for an empty result from showing before
  // a search.
  const [results, setResults] = useState<Friend[]>();
  const search = useSearchFriends();
  // A ref, because the success callback needs the latest keyword and not the one of the render
  // that created it.
  const lastKeyword = useRef("");
  const keyword = typed.trim();

  function submit() {
    setWasSubmitted(true);
    if (!keyword) return;
    lastKeyword.current = keyword;
    search.mutate(keyword, {
      onSuccess(found) {
        // Answers may arrive out of order: after "kim" and then "lee" are submitted, a late answer
        // for "kim" is dropped.
        if (lastKeyword.current === keyword) setResults(found);
      },
    });
  }

  // Only the follow flag is copied over, so the rest of the held record stays as the search
  // returned it.
  const toggleFollow = ({ member_idx, is_follow }: Friend) =>
    setResults((held) => held && patchMember(held, member_idx, { is_follow }));

  return (
    <>
      <View style={classes("px-30 py-20")}>
        <Search
          autoFocus
          placeholder="이름 or 대표닉네임을 검색하세요."
          returnKeyType="search"
          autoCompleteType="username"
          clearButton={false}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={submit}
        />
        {wasSubmitted && !keyword && <InvalidFeedback>검색어를 입력해주세요.</InvalidFeedback>}
      </View>
      {results && (
        <FlatList
          data={results}
          keyExtractor={({ member_idx }) => member_idx}
          renderItem={({ item }) => <FriendCard friend={item} toggleFollow={toggleFollow} />}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={classes("pb-80")}
          ListEmptyComponent={<NoFriends kind="search" text="검색된 친구가 없습니다." />}
        />
      )}
    </>
  );
}
