/*
 * Draws a controlled text input with a search icon at its right end. It keeps no text itself: what
 * is typed goes to `setKeyword`, and the input shows what comes back as `keyword`.
 */
import { TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { SearchMark } from "../icons/drawings";
import { fieldText } from "./defaultFieldProps";

interface InputSearchProps {
  keyword: string;
  /**
   * Called at each change of the text, without waiting for a pause or a submit, so a caller that
   * sends requests has to space them out itself.
   */
  setKeyword: (keyword: string) => void;
  placeholder?: string;
}

/** A white pill that searches while it is typed in. */
export function InputSearch({
  keyword,
  setKeyword,
  placeholder = "검색어를 입력해주세요.",
}: InputSearchProps) {
  return (
    <View style={classes("bg-white h-100 flex-row align-center rounded-100 px-40 gap-20")}>
      <TextInput
        aria-label={placeholder}
        allowFontScaling={false}
        value={keyword}
        onChangeText={setKeyword}
        placeholder={placeholder}
        placeholderTextColor={palette.stone700}
        style={[fieldText(28), classes("flex h-full nw-0")]}
      />
      <SearchMark size={vw(48)} />
    </View>
  );
}
