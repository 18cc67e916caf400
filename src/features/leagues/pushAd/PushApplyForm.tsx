/*
 * Collects a push advertisement for a league post and sends it. All input sits in one `PushForm`
 * object, which the cards below replace through `setForm`; the rules on days and completeness come
 * from `./form`. The agreement to the terms doesn't belong to that object: it comes back from the
 * terms screen as the route parameter `termsDate` and is combined with taps on the checkbox. The
 * button is enabled only once both the agreement and the form are complete, and a successful
 * request leaves the screen.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { useState } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { goBackOrHome, navigate } from "@/core/navigation/navigate";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { PillButton } from "@/ui/modals/PillButton";
import { Touch } from "@/ui/Touch";

import type { LeagueStackRoutes } from "../routes";
import { Card, CountedField, DayField, RangeRows } from "./fields";
import {
  COPY_LENGTH,
  isComplete,
  latestDay,
  newForm,
  TITLE_LENGTH,
  withDate,
  type DateField,
} from "./form";
import { FormNotices, type Notice } from "./FormNotices";
import { pushRangesQuery, useApplyForPush } from "./queries";

export default function PushApplyForm({
  route,
}: StackScreenProps<LeagueStackRoutes, "PushApplyForm">) {
  const { center, title, postId, termsDate } = route.params;
  const ranges = useQuery(pushRangesQuery(Number(center.center_idx)));
  const application = useApplyForPush(postId);
  // The initializer runs on the first render only, so a new `termsDate` in the route parameters
  // doesn't wipe what has been typed.
  const [form, setForm] = useState(() => newForm(title));
  const [notice, setNotice] = useState<Notice>();

  // A tap holds until the terms are agreed to anew.
  const [tapped, setTapped] = useState<{ isOn: boolean; termsDate?: string }>({ isOn: false });
  // At first both dates are undefined, so `isOn` counts and the box is empty. When the terms
  // screen returns a date, the two differ and the box is ticked by the date alone. A tap then
  // stores that date with the opposite state, so unticking holds until another agreement brings
  // another date.
  const isAgreed = tapped.termsDate === termsDate ? tapped.isOn : Boolean(termsDate);
  const canSubmit = isAgreed && isComplete(form);

  // Concerns only a first load that failed. If a later reload fails, the ranges already loaded
  // stay in use and so does the form.
  useLeaveOnFailure(ranges.isLoadingError, messageOf(ranges.error));

  const info = (label: string, which: Notice) => ({ label, onPress: () => setNotice(which) });
  // The start of the league has no upper limit; the other two days end on the day before it, or
  // have no limit while it is empty. With a start of 2025-05-20 the limit is the last millisecond
  // of 2025-05-19, so that day can still be picked at whatever time the picker's date carries.
  // `withDate` applies the same limit again to the picked day.
  const dayField = (field: DateField, placeholder: string) => (
    <DayField
      value={form[field]}
      placeholder={placeholder}
      maximumDate={field === "startedAt" ? undefined : latestDay(form)?.endOf("day").toDate()}
      onPick={(day) => setForm(withDate(form, field, dayjs(day).format("YYYY-MM-DD")))}
    />
  );

  return (
    <FormPage style={classes("bg-sky100")} contentContainerStyle={classes("px-30 pb-100 gap-24")}>
      <View style={classes("py-10 gap-8")}>
        <Base size={40} isBold>
          {center.center_name}
        </Base>
        <Base size={26} color={palette.stone700}>
          {[center.full_addr1, center.full_addr2].filter(Boolean).join("\n")}
        </Base>
      </View>
      <Card heading="🎳 대회명을 입력해주세요.">
        <CountedField
          label="대회명"
          value={form.title}
          maxLength={TITLE_LENGTH}
          onChangeText={(title) => setForm({ ...form, title })}
        />
      </Card>
      <Card heading="📅 대회일정을 입력해주세요.">
        {dayField("startedAt", "대회 시작일을 선택해주세요.")}
      </Card>
      <Card heading="🙌 참가자 모집일을 선택해주세요.(시작일)">
        {dayField("registStartedAt", "참가자 모집일을 선택해주세요.")}
      </Card>
      <Card heading="📣 푸시 광고 발송일을 선택해주세요." info={info("발송일 안내", "date")}>
        {dayField("pushStartedAt", "푸시 광고 발송 일정을 선택해주세요.")}
      </Card>
      <Card heading="🪂 광고 노출 범위를 선택해주세요." info={info("노출 범위 안내", "range")}>
        <RangeRows
          options={ranges.data ?? []}
          chosen={form.pushRange}
          onChoose={(pushRange) => setForm({ ...form, pushRange })}
        />
      </Card>
      <Card heading="✨ 광고 문구(Copy)를 작성해주세요." info={info("미리보기", "preview")}>
        <CountedField
          multiline
          label="광고 문구"
          value={form.copy}
          maxLength={COPY_LENGTH}
          onChangeText={(copy) => setForm({ ...form, copy })}
        />
      </Card>

      <View style={classes("flex-row align-center")}>
        <Touch
          role="checkbox"
          aria-checked={isAgreed}
          style={classes("flex flex-row align-center gap-16 h-90")}
          onPress={() => setTapped({ isOn: !isAgreed, termsDate })}
        >
          <CheckIcon name="check-circle" isChecked={isAgreed} activeColor={palette.red} />
          <Base size={28}>개인정보 처리방침 및 이용 약관 동의</Base>
        </Touch>
        <Touch
          aria-label="약관 보기"
          style={classes("w-80 h-90 flex-center")}
          onPress={() => navigate(["LeagueNavigation", "PushTerms"], route.params)}
        >
          <SmallIcon type="arrow-right" />
        </Touch>
      </View>
      <PillButton
        text="푸시 광고 신청하기"
        look={`h-100 ${canSubmit ? "bg-red" : "bg-gray600"}`}
        disabled={!canSubmit}
        onPress={() => application.mutate(form, { onSuccess: goBackOrHome })}
      />
      <FormNotices open={notice} form={form} close={() => setNotice(undefined)} />
    </FormPage>
  );
}
