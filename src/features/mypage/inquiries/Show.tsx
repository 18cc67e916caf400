/*
 * Shows one inquiry with its photos, followed by the answer or a note that it is still awaited.
 * The query result decides what is drawn, and two effects react to it and to the route: one
 * fetches again after an edit, the other leaves the screen when the record is marked as deleted.
 * The menu leads to the edit screen, or deletes the inquiry and returns to the list.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { useEffect } from "react";
import { ScrollView, View } from "react-native";

import { goBackOrHome, navigate, returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { picture } from "@/core/utils/images";
import { parseId } from "@/core/wire";
import { PostAction } from "@/features/posts/shared/PostAction";
import { Base } from "@/ui/Base";
import { NewMark } from "@/ui/cards/PostMarks";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { PhotoSwipe } from "@/ui/media/PhotoSwipe";
import { Picture } from "@/ui/media/Picture";

import { EmptyTray } from "../listPieces";
import { inquiryQuery, useDeleteInquiry } from "./queries";
import type { Inquiry, QaRoutes } from "./types";

export function Show({ route, navigation }: StackScreenProps<QaRoutes, "Show">) {
  const id = parseId(route.params.qa_idx) ?? 0;
  const { updated } = route.params;
  const { data: inquiry, isError, error, refetch } = useQuery(inquiryQuery(id, route.key));
  const removal = useDeleteInquiry(id);
  const isDeleted = inquiry?.isDel === "T";

  // The stored data never goes stale, so an edit becomes visible here through this explicit fetch.
  // Resetting the flag lets the next save set it to true again; without that the parameter would
  // not change and the effect would not run.
  useEffect(() => {
    if (!updated) return;
    void refetch();
    navigation.setParams({ updated: false });
  }, [updated, refetch, navigation]);

  // Depends on the boolean and not on the record, so a new copy of the same deleted record does
  // not repeat the message.
  useEffect(() => {
    if (!isDeleted) return;
    flash("삭제된 글 입니다.");
    goBackOrHome();
  }, [isDeleted]);

  // Handed to the menu just while `isAnswer` is "F", so an answered inquiry offers no editing.
  const edit = () => navigate(["QaNavigation", "Edit"], { qa_idx: String(id) });
  // The question is closed on success alone; after a failure nothing here closes it or leaves the
  // screen.
  const remove = (closeQuestion: () => void) =>
    removal.mutate(undefined, {
      onSuccess() {
        closeQuestion();
        returnTo(["QaNavigation", "Index"]);
      },
    });

  // Also true when a later fetch fails while the older record is still held, so the notice then
  // replaces outdated text.
  if (isError) return <FailedNotice error={error} onRetry={refetch} />;
  // A deleted record keeps the loading view until the effect above has left the screen, so its
  // text is not drawn.
  if (!inquiry || isDeleted) return <SlowLoading />;

  // Renames the fields to those that the photo viewer takes. Files that are null or absent give an
  // empty list.
  const photos = (inquiry.files ?? []).map((file) => ({
    file_path: file.filePath,
    org_file_name: file.orgFileName,
  }));

  return (
    <ScrollView contentContainerStyle={classes("pb-100")}>
      <View style={classes("mx-30 pt-10 pb-30 gap-12 border-bottom-2 border-gray100")}>
        <Base size={26} isBold color={palette.green}>
          {inquiry.category}
        </Base>
        <Base size={36} isBold style={classes("lh-50")}>
          {inquiry.title}
        </Base>
        <View style={classes("flex-row align-center")}>
          <Base color={palette.gray200}>{dayjs(inquiry.regdate).format("YYYY. MM. DD HH:mm")}</Base>
          <NewMark post={{ reg_date: inquiry.regdate }} />
          <View style={classes("ml-auto")}>
            <PostAction
              label="문의 메뉴"
              deleteQuestion="문의글을 삭제하시겠습니까?"
              onEdit={inquiry.isAnswer === "F" ? edit : undefined}
              onDelete={remove}
            />
          </View>
        </View>
      </View>
      {inquiry.contents ? (
        <Base size={28} selectable style={classes("px-30 pt-36 lh-44")}>
          {inquiry.contents}
        </Base>
      ) : null}
      <PhotoSwipe preload items={photos} style={classes("mt-36")} />
      {inquiry.isAnswer === "T" ? <Answer inquiry={inquiry} /> : <Waiting />}
    </ScrollView>
  );
}

/**
 * The date is checked before it is formatted, because dayjs reads undefined as the current time
 * and would print today, and null as an invalid date.
 */
function Answer({ inquiry: { user, answerName, answerDate, answer } }: { inquiry: Inquiry }) {
  return (
    <View style={classes("mx-30 mt-50 p-30 gap-24 rounded-30 bg-slate50")}>
      <View style={classes("flex-row align-center gap-16")}>
        <Picture
          source={picture(user ?? undefined)}
          fallback={picture()}
          style={classes("w-64 h-64 rounded-32")}
        />
        <Base size={28} isBold numberOfLines={1} style={classes("flex")}>
          {answerName}
        </Base>
        {answerDate ? (
          <Base color={palette.gray200}>{dayjs(answerDate).format("YYYY. M. D")}</Base>
        ) : null}
      </View>
      <Base size={28} selectable style={classes("lh-44")}>
        {answer}
      </Base>
    </View>
  );
}

/**
 * Stands in the place of the answer for any `isAnswer` other than "T".
 */
function Waiting() {
  return (
    <EmptyTray>
      <Base size={28} color={palette.gray200} style={classes("text-center lh-42")}>
        <Base size={28} isBold color={palette.stone700}>
          답변 대기중입니다.
        </Base>
        {"\n조금만 기다려주세요!"}
      </Base>
    </EmptyTray>
  );
}
