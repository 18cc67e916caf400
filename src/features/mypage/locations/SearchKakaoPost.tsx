/*
 * Searches addresses by keyword and returns the chosen one to the residence setting as a route
 * parameter. A submit records the keyword and starts the request; tips show before the first
 * search, nothing while the current one runs, and its results afterwards. Answers to older
 * searches are ignored.
 */
import { useRef, useState } from "react";
import { Keyboard, Pressable, View } from "react-native";

import { returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { Search } from "@/ui/fields/Search";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { NoSearchResult } from "@/ui/lists/NoSearchResult";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import { useSearchAddresses } from "./queries";
import type { ResidenceAddress } from "./types";

/**
 * The outline starts and ends at the tip, 20,36, and rounds the top with an arc of radius 12 from
 * 8,16 to 32,16.
 */
const marker: Shape[] = [
  { line: "M20 36C14 29 8 23.5 8 16A12 12 0 0 1 32 16C32 23.5 26 29 20 36Z" + ring(20, 16, 4.5) },
];

/**
 * Pairs of a pattern and its examples. The pattern is also the React key, so it has to be unique.
 */
const tips = [
  ["도로명 + 건물번호", "올림픽로 212, 중앙로 1228"],
  ["지역명(동/리) + 번지", "잠실동 40-1, 분당동 115"],
  ["지역명(동/리) + 건물명(아파트명)", "잠실동 한빛아파트, 분당동 샛별마을"],
  ["사서함명 + 번호", "송파우체국사서함 1~100"],
];

/** Finds a neighbourhood and hands it back to the residence setting. */
export default function SearchKakaoPost() {
  const [keyword, setKeyword] = useState("");
  // The keyword last submitted, apart from the one being typed, so that results don't change their
  // wording during typing. Undefined means that no search has been made.
  const [searched, setSearched] = useState<string>();
  const [addresses, setAddresses] = useState<ResidenceAddress[]>([]);
  // A ref, because a callback keeps the state of the render that created it. If "잠실" is searched
  // and then "분당", a late answer for "잠실" no longer equals the ref and is dropped.
  const latest = useRef("");
  // `pending` is asked for the submitted keyword, and results stay hidden while it is listed
  // there: until then `addresses` still belongs to the search before.
  const { mutate, pending } = useSearchAddresses();
  const inset = useBottomInset();

  function search() {
    Keyboard.dismiss();
    setSearched(keyword);
    latest.current = keyword;
    mutate(keyword, {
      onSuccess(found, asked) {
        if (asked === latest.current) setAddresses(found);
      },
    });
  }

  return (
    <FormPage contentContainerStyle={[classes("px-30 pt-20"), { paddingBottom: inset + vw(40) }]}>
      <Search
        autoFocus
        placeholder="예) 동,읍,면을 입력해주세요."
        returnKeyType="search"
        value={keyword}
        onChangeText={setKeyword}
        onSubmitEditing={search}
        style={classes("pl-80")}
      >
        <View
          style={[
            classes("absolute left-26 top-0 bottom-0 flex-center"),
            { pointerEvents: "none" },
          ]}
        >
          <Drawing
            shapes={marker}
            grid={[40, 40]}
            stroke={2.5}
            width={vw(40)}
            height={vw(40)}
            color={palette.blue}
          />
        </View>
      </Search>
      {searched === undefined ? (
        <Tips />
      ) : (
        !pending.includes(searched) && <Results keyword={searched} addresses={addresses} />
      )}
    </FormPage>
  );
}

function Tips() {
  return (
    <View style={classes("px-20 pt-50")}>
      <Base size={44} isBold>
        tip
      </Base>
      <Base size={28} style={classes("mt-16 lh-42")}>
        아래와 같은 조합으로 검색을 하시면 더욱 정확한 결과가 검색됩니다.
      </Base>
      {tips.map(([pattern, examples]) => (
        <View key={pattern} style={classes("mt-40 gap-8")}>
          <Base size={28}>{pattern}</Base>
          <Base size={26} color={palette.blue}>
            예) {examples}
          </Base>
        </View>
      ))}
    </View>
  );
}

function Results({ keyword, addresses }: { keyword: string; addresses: ResidenceAddress[] }) {
  // Reached after the search is no longer pending, so an empty list means no match and not that
  // the answer is still on its way.
  if (addresses.length === 0)
    return <NoSearchResult keyword={keyword} noun="주소" icon="location" color={palette.blue} />;

  // The index serves as key because the list is replaced as a whole and rows hold no state. Just
  // the three parts of the residence go back; the full address line is for display.
  return addresses.map(({ address, sido, gugun, dong }, index) => (
    <Pressable
      key={index}
      role="button"
      style={classes(`px-20 py-34 ${index > 0 ? "border-top-1 border-gray100" : "mt-10"}`)}
      onPress={() => returnTo("UserLocationEdit", { residence: { sido, gugun, dong } })}
    >
      <Base size={28} isBold>
        {address}
      </Base>
    </Pressable>
  ));
}
