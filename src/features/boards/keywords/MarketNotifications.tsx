/*
 * Lets a member keep the keywords of the market alerts. The list comes from a query and each
 * change goes through a mutation that updates the same cached list, so the screen holds only the
 * typed text itself. A keyword can also arrive with the route, and it then takes the same path as
 * a typed one.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { screenLog } from "@/core/screenLog";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { FormPage } from "@/ui/fields/FormPage";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { useFetchMarketKeywords, useUpdateMarketKeyword } from "./queries";
import { RingingBell } from "./RingingBell";

/** The member's keywords: a new offer that holds one of them is announced. */
export default function MarketNotifications({
  route: { params },
}: RootScreenProps<"MarketNotifications">) {
  // Undefined keywords mean that no list has arrived yet; an empty array means that the member has
  // none. The counter relies on this: it stays hidden in the first case and shows 0 / 10 in the
  // second.
  const { keywords, keywordsError, refetch } = useFetchMarketKeywords();
  const { addKeyword, removeKeyword } = useUpdateMarketKeyword();
  const [text, setText] = useState("");

  // Shared by the button, the keyboard's submit key and the route parameter. Empty text ends in a
  // message and sends nothing. The field is cleared on success only, so after a failure the text
  // is still there to send again.
  function add(keyword: string) {
    if (!keyword) return flash("키워드를 입력해주세요.");
    addKeyword.mutate(keyword, {
      // The next keyword may be in the field by now.
      onSuccess: () => setText((typed) => (typed === keyword ? "" : typed)),
    });
  }

  // As an effect event this calls the add of the latest render without becoming a dependency, so
  // typing does not run the effect again.
  const onOpened = useEffectEvent((keyword?: string) => {
    screenLog("MarketNotificationsSettings");
    if (keyword) add(keyword);
  });
  // Runs on mount and whenever the screen receives another params object. The comparison is by
  // reference, so a new object with the same keyword adds it again. onOpened returns nothing, so
  // React gets no clean-up function.
  useEffect(() => onOpened(params?.keyword), [params]);

  // The counter turns red from the tenth keyword on: 9 is black, 10 is red. Submitting from the
  // keyboard keeps the focus in the field, so several keywords can be entered in a row. The
  // failure notice needs both an error and the absence of a list, so a failed refetch leaves
  // keywords that were already loaded on screen.
  return (
    <FormPage contentContainerStyle={classes("px-30 pt-20 pb-60 gap-40")}>
      <View style={classes("flex-row align-center justify-space-between pr-20")}>
        <View style={classes("gap-10")}>
          <Base size={32} isBold role="heading">
            중고장터 키워드 알림 설정
          </Base>
          <Base size={28}>알림받을 키워드를 등록해보세요</Base>
          <Base size={26} color={palette.gray200}>
            최대 10개까지{" "}
            {keywords && (
              <Base size={26} isBold>
                <Base size={26} isBold color={keywords.length > 9 ? palette.red : palette.black}>
                  {keywords.length}
                </Base>
                {" / 10"}
              </Base>
            )}
          </Base>
        </View>
        <RingingBell />
      </View>

      <View style={classes("flex-row align-center gap-20")}>
        <DefaultField
          autoFocus
          height={80}
          fontSize={26}
          maxLength={40}
          placeholder="알림받을 키워드 (20자이내)"
          submitBehavior="submit"
          style={classes("flex px-10")}
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => add(text)}
        />
        <ScaleButton
          style={classes("w-150 h-80 rounded-20 flex-center bg-blue")}
          onPress={() => add(text)}
        >
          <Base size={26} isBold color={palette.white}>
            + 추가
          </Base>
        </ScaleButton>
      </View>

      <View style={classes("flex-row flex-wrap gap-16")}>
        {keywords?.map(({ id, marketKeywords: { keyword } }) => (
          <ScaleButton
            key={id}
            aria-label={`${keyword} 삭제`}
            style={classes(
              "flex-row flex-shrink align-center gap-12 h-70 pl-26 pr-20 rounded-35 bg-sky600",
            )}
            onPress={() => removeKeyword.mutate(id)}
          >
            <Base size={26} wordBreak numberOfLines={1}>
              {keyword}
            </Base>
            <SmallIcon type="rounded-times" size={vw(30)} fill={palette.gray700} />
          </ScaleButton>
        ))}
      </View>
      {!keywords && keywordsError !== null && (
        <FailedNotice error={keywordsError} onRetry={() => void refetch()} />
      )}
    </FormPage>
  );
}
