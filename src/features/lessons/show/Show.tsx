/*
 * Shows one lesson with its price table and a toolbar for liking, asking and applying. `Show`
 * reads the route and loads the lesson, and `LessonPage` takes over once there is data. There, one
 * `dialog` state decides which of the two modals is visible, so they can't be open together. What
 * the toolbar and the rows offer depends on whether the user is the teacher and whether a package
 * is already registered.
 */
import { useNavigation, useRoute, type RouteProp } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useLayoutEffect, useState } from "react";
import { Platform, ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { config } from "@/core/config";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { parseId } from "@/core/wire";
import { useRefetchOnFocusChange } from "@/features/home/shared/useRefetchOnFocusChange";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import type { LessonRoutes } from "../routes";
import { LessonButton } from "../shared/LessonButton";
import { LikeButton } from "../shared/LikeButton";
import { useLessonLike } from "../shared/queries";
import { RequestChatModal } from "../shared/RequestChatModal";
import type { Lesson, LessonProduct } from "../types";
import { CheckOrderModal } from "./CheckOrderModal";
import { Introduction } from "./Introduction";
import { PackageRow } from "./PackageRow";
import { lessonQuery, useRegistClass } from "./queries";

/**
 * Used both by the toolbar and after a successful application.
 */
const openRegistrations = () => navigate(["LessonNavigator", "Regist"]);

/** Teachers manage their lessons in an app of their own. */
async function openLessonManager() {
  // The store page is only tried when the app's own link could not be opened.
  if (await links.open("tovrinlesson://home")) return;
  // Every platform but iOS takes the Android entry; without a configured page the press does
  // nothing more.
  const storePage = config.lessonAppStores[Platform.OS === "ios" ? "ios" : "android"];
  if (storePage) await links.open(storePage);
}

export default function Show() {
  const route = useRoute<RouteProp<LessonRoutes, "Show">>();
  const navigation = useNavigation();
  const { id, title, liked } = route.params.lesson;
  // `lessonQuery` wants a number, so an id that can't be parsed becomes 0 and the request goes to
  // `classes/0`.
  const { data, isError, error, refetch } = useQuery(lessonQuery(parseId(id) ?? 0));
  useRefetchOnFocusChange(refetch);
  // The title comes from the route, so the header has it before the lesson is loaded. A layout
  // effect sets it before the screen is painted.
  useLayoutEffect(() => navigation.setOptions({ title: title || "레슨" }), [navigation, title]);

  // Data is tested before the error, so a failed refetch doesn't replace a page that is already
  // shown. The key remounts the page for another lesson, which resets its like, dialog and chosen
  // package.
  if (data) return <LessonPage key={data.id} lesson={data} wasLiked={Boolean(liked)} />;
  return isError && <FailedNotice error={error} onRetry={refetch} />;
}

function LessonPage({ lesson, wasLiked }: { lesson: Lesson; wasLiked: boolean }) {
  // The teacher's id is made a string because a strict comparison of a number with a string is
  // false. Signed out, the left side is undefined and nothing matches.
  const isMine = useUser()?.member_idx === String(lesson.teacherTovrinId);
  const { bottom } = useSafeAreaInsets();
  const like = useLessonLike(lesson.id);
  const regist = useRegistClass(lesson);
  // The route's value is only the starting point; later changes come from the answers to `like`.
  const [liked, setLiked] = useState(wasLiked);
  const [dialog, setDialog] = useState<"chat" | "check">();
  // Closing leaves it in place, so the dialog's rows don't change as it goes away; `openCheck`
  // sets it afresh each time.
  const [chosen, setChosen] = useState<LessonProduct>();
  const products = lesson.products ?? [];
  // Compared with null and undefined rather than by truthiness, so a state of 0 still counts as
  // registered.
  const isRegistered = products.some(({ state }) => state !== null && state !== undefined);
  const closeDialog = () => setDialog(undefined);

  // A table row passes its package. The toolbar passes nothing, which clears an earlier choice and
  // makes the dialog offer the whole list.
  function openCheck(product?: LessonProduct) {
    setChosen(product);
    setDialog("check");
  }

  // The dialog closes at once, while the move to the registrations waits for success.
  function onRegistClass(product: LessonProduct) {
    closeDialog();
    regist.mutate(product, { onSuccess: openRegistrations });
  }

  // Asks for the opposite of what is shown, but the heart changes only with the answer, so a
  // failed request leaves it as it was.
  function onLikeLesson() {
    like.mutate(!liked, { onSuccess: (answer) => setLiked(answer.like) });
  }

  return (
    <View style={classes("flex bg-sky100")}>
      <ScrollView contentContainerStyle={classes("pb-40 gap-24")}>
        <Introduction lesson={lesson} />
        <View style={classes("px-30 rounded-24 bg-white")}>
          <Base size={32} isBold role="heading" style={classes("py-28")}>
            가격표
          </Base>
          {products.map((product) => (
            <PackageRow
              key={product.id}
              isInTable
              product={product}
              onApply={isMine ? undefined : openCheck}
            />
          ))}
        </View>
      </ScrollView>
      <View
        role="toolbar"
        style={[
          classes("flex-row align-center gap-16 px-30 pt-20 bg-white shadow"),
          { paddingBottom: vw(20) + bottom },
        ]}
      >
        <View style={classes("pl-6 pr-16")}>
          <LikeButton liked={liked} size={52} onPress={onLikeLesson} />
        </View>
        {!isMine && (
          <LessonButton
            look="framed"
            text="채팅문의"
            icon={<DefaultIcon type="chat" size={vw(36)} fill={palette.blue} />}
            onPress={() => setDialog("chat")}
          />
        )}
        <View style={classes("flex")}>
          {isMine ? (
            <LessonButton text="관리자 앱 바로가기" onPress={() => void openLessonManager()} />
          ) : isRegistered ? (
            <LessonButton look="framed" text="신청내역" onPress={openRegistrations} />
          ) : (
            <LessonButton text="신청하기" onPress={() => openCheck()} />
          )}
        </View>
      </View>
      <RequestChatModal lesson={lesson} visible={dialog === "chat"} onCancel={closeDialog} />
      <CheckOrderModal
        lesson={lesson}
        product={chosen}
        visible={dialog === "check"}
        onAccept={onRegistClass}
        onCancel={closeDialog}
      />
    </View>
  );
}
