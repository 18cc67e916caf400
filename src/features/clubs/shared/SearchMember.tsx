import { useEffect, useRef } from "react";
import { Platform, TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { setCurrentSearchMember } from "@/core/store/slices/searchClubMember";
import { store, useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ClearButton } from "@/ui/fields/ClearButton";
import { fieldText } from "@/ui/fields/defaultFieldProps";
import { SearchMark } from "@/ui/icons/drawings";

const PLACEHOLDER = "멤버명 또는 닉네임 검색";

/** What `SearchMember` holds: one keyword for the whole app. */
export const useMemberKeyword = () => useAppSelector((state) => state.searchClubMember.keyword);

/** The search box of all member lists. It has no margins of its own. */
export function SearchMember() {
  const keyword = useMemberKeyword();
  const dispatch = useAppDispatch();
  const typed = useRef("");

  function search(text: string) {
    typed.current = text;
    dispatch(setCurrentSearchMember(text));
  }

  useEffect(() => {
    dispatch(setCurrentSearchMember(""));
    // Left behind, the search would narrow the list of the screen below. But a screen may go so late that
    // the next one's search has begun.
    return () => {
      const { keyword } = store.getState().searchClubMember;
      if (keyword === typed.current) dispatch(setCurrentSearchMember(""));
    };
  }, [dispatch]);

  return (
    <View style={classes("flex-row align-center h-84 px-24 gap-16 rounded-16 bg-gray400")}>
      <SearchMark size={vw(36)} color={palette.gray200} />
      <TextInput
        aria-label={PLACEHOLDER}
        placeholder={PLACEHOLDER}
        placeholderTextColor={palette.gray200}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        submitBehavior="submit"
        value={keyword}
        onChangeText={search}
        style={[fieldText(Platform.OS === "android" ? 20 : 26), classes("flex h-full nw-0")]}
      />
      <ClearButton isShown={keyword !== ""} color={palette.gray600} onPress={() => search("")} />
    </View>
  );
}

export function NoSearchMember() {
  return (
    <Base size={30} isBold color={palette.gray200} style={classes("py-120 text-center")}>
      검색 결과가 없습니다.
    </Base>
  );
}
