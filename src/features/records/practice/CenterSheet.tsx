/*
 * Lets the user search for a bowling centre in a bottom sheet and hands the chosen one to the
 * caller. The sheet's visibility belongs to the caller, the keyword to the content inside. Each
 * change of the keyword changes the query, whose answer fills the list; a tap on a row closes the
 * sheet and reports the centre.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { InputSearch } from "@/ui/fields/InputSearch";
import { ListNotice } from "@/ui/lists/ListNotice";
import { BottomSheet } from "@/ui/modals/BottomSheet";

import { centerSearchQuery } from "./queries";
import type { Center } from "./types";

interface CenterSheetProps {
  isVisible: boolean;
  close: () => void;
  onChoose: (center: Center) => void;
}

/** Names a centre while the app has no screen to search for one. */
export function CenterSheet({ isVisible, close, onChoose }: CenterSheetProps) {
  return (
    <BottomSheet isVisible={isVisible} onClose={close} stop={80} label="볼링장 선택">
      <Choice
        onChoose={(center) => {
          // Closing comes first, so the sheet is already told to go when the caller acts on the
          // choice.
          close();
          onChoose(center);
        }}
      />
    </BottomSheet>
  );
}

function Choice({ onChoose }: Pick<CenterSheetProps, "onChoose">) {
  const [keyword, setKeyword] = useState("");
  // Only the query gets the trimmed text, so a trailing space starts no new search. The field
  // keeps what was typed; trimming there would swallow the space between two words.
  const { data: centers, isError, refetch } = useQuery(centerSearchQuery(keyword.trim()));

  // While an answer is pending `centers` is undefined, so neither rows nor the empty notice show;
  // that notice needs a list that really came back with length 0. The "handled" setting lets the
  // first tap on a row choose it while the keyboard is open, where the default would spend that
  // tap on closing the keyboard.
  return (
    <View style={classes("h-960")}>
      <View style={classes("p-30 bg-slate50")}>
        <InputSearch
          keyword={keyword}
          setKeyword={setKeyword}
          placeholder="볼링장 이름을 입력해주세요."
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={classes("flex")}>
        {isError && (
          <ListNotice kind="failed" onRetry={() => void refetch()}>
            불러오지 못했습니다.
          </ListNotice>
        )}
        {centers?.length === 0 && <ListNotice kind="empty">검색 결과가 없습니다.</ListNotice>}
        {centers?.map((center) => (
          <Pressable
            key={center.center_idx}
            role="button"
            onPress={() => onChoose(center)}
            style={({ pressed }) => [
              classes("px-40 py-24 gap-8 border-bottom-1 border-gray100"),
              pressed && classes("bg-slate50"),
            ]}
          >
            <Base size={30} isBold>
              {center.center_name}
            </Base>
            <Base color={palette.gray200}>{center.addr1}</Base>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}
