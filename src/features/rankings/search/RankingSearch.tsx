/*
 * Searches the rankings for members or clubs by keyword. A submit checks the keyword, sends it
 * with the chosen type and keeps the rows together with the search they answer, and the list below
 * the field shows them. Until a first answer arrives there is no list.
 */
import { FlashList } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Search } from "@/ui/fields/Search";
import { Loader } from "@/ui/loading/Loader";

import { NoRankResult } from "../drawings";
import { RankingCard } from "../RankingCard";
import { ChoiceButtons } from "../shared/ChoiceButtons";
import type { RankingRow, RankingType } from "../types";
import { useRankingSearch } from "./queries";

const types = [
  { label: "개인", value: "P" },
  { label: "클럽", value: "C" },
] as const;

const texts = {
  P: { placeholder: "이름 or 대표닉네임을 검색하세요.", kind: "회원" },
  C: { placeholder: "클럽명으로 검색하세요.", kind: "클럽" },
};

/**
 * Gives the message to show, or undefined when the keyword can be sent: one character is refused,
 * two pass.
 */
function checkKeyword(keyword: string): string | undefined {
  if (keyword === "") return "검색어를 입력해주세요.";
  return keyword.length < 2 ? "2글자 이상 입력해주세요" : undefined;
}

export default function RankingSearch() {
  const [type, setType] = useState<RankingType>("P");
  const [keyword, setKeyword] = useState("");
  const [problem, setProblem] = useState<string>();
  // Undefined until a search succeeds, which keeps "nothing found" apart from "not searched yet".
  // A failed search leaves the earlier rows in place.
  const [result, setResult] = useState<{ asked: string; rows: RankingRow[] }>();
  // A ref and not state, because the onSuccess of an older submit must read the newest value; a
  // state variable would give it the value of its own render.
  const lastAsked = useRef("");
  const search = useRankingSearch();

  function submit() {
    const found = checkKeyword(keyword);
    setProblem(found);
    // Leaving before lastAsked changes means that a refused keyword doesn't discard the answer of
    // a search still under way.
    if (found) return;

    // The type counts too, so one keyword asked for members and for clubs makes two searches:
    // "Pabc" and "Cabc". The string is also the key of the FlashList, so another search mounts a
    // fresh list at its top.
    const asked = type + keyword;
    lastAsked.current = asked;
    search.mutate(
      { type, keyword },
      {
        onSuccess(rows) {
          // A slow answer must not replace that of a later search.
          if (asked === lastAsked.current) setResult({ asked, rows });
        },
      },
    );
  }

  return (
    <View style={classes(result ? "flex bg-gray400" : "flex bg-white")}>
      <View style={classes("pt-24 px-30 pb-48 bg-white")}>
        <View style={classes("flex-row align-center justify-space-between h-70 mb-24 mx-7")}>
          <ChoiceButtons choices={types} value={type} onChange={setType} />
          {search.isPending && <Loader size={vw(48)} />}
        </View>
        <Search
          autoFocus
          returnKeyType="search"
          placeholder={texts[type].placeholder}
          value={keyword}
          onChangeText={setKeyword}
          onSubmitEditing={submit}
        />
        {problem && <InvalidFeedback>{problem}</InvalidFeedback>}
      </View>
      {result && (
        <FlashList
          key={result.asked}
          data={result.rows}
          renderItem={({ item }) => <RankingCard ranking={item} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={classes("pt-20 pb-60 px-2")}
          ListEmptyComponent={
            <View style={classes("align-center gap-42 pt-80")}>
              <NoRankResult />
              <Base size={30} isBold>
                검색된 {texts[type].kind}이 없습니다
              </Base>
            </View>
          }
        />
      )}
    </View>
  );
}
