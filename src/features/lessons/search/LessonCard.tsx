/*
 * Renders one found lesson as a card with the teacher's portrait, the title, the place and its
 * distance, and the weekdays; style and price are left out when they are empty or zero. It keeps
 * no state and draws everything from the lesson it is given. Two buttons lie side by side in it:
 * the large one opens the lesson by way of the member check, and the heart asks the like mutation
 * for the opposite of the current value.
 */
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";

import { Badge } from "../shared/Badge";
import { LikeButton } from "../shared/LikeButton";
import { useLessonLike } from "../shared/queries";
import { TeacherPortrait } from "../shared/TeacherPortrait";
import type { NearbyLesson } from "../types";
import { MONDAY_FIRST, readWeek, shortDayName } from "../weekdays";

const TITLE_LENGTH = 36;

export function LessonCard({ lesson }: { lesson: NearbyLesson }) {
  const asMember = useMemberAction("로그인 후 이용 가능합니다.");
  const like = useLessonLike(lesson.id);
  // Spreading splits the title by code points, so the cut below cannot halve a surrogate pair such
  // as an emoji's. A title of 36 stays whole, while one of 37 shows its first 36 followed by three
  // dots.
  const letters = [...lesson.title];
  // When this is empty no day is drawn, but the row keeps its fixed height, so the heart laid over
  // its right end still has room.
  const days = readWeek(lesson.week);

  return (
    <View role="article" style={classes("mx-30 mb-20 rounded-24 bg-white")}>
      <Pressable
        role="button"
        style={classes("p-28 gap-20")}
        onPress={() => asMember(() => navigate(["LessonNavigator", "Show"], { lesson }))}
      >
        <View style={classes("flex-row gap-24")}>
          <TeacherPortrait lesson={lesson} pixels={200} />
          <View style={classes("flex gap-12 align-flex-start")}>
            <Base size={30} isBold>
              {letters.length > TITLE_LENGTH
                ? `${letters.slice(0, TITLE_LENGTH).join("")}...`
                : lesson.title}
            </Base>
            <View style={classes("w-full flex-row align-center gap-10")}>
              <Base wordBreak color={palette.dark100}>
                🎳 {lesson.center}
              </Base>
              <Badge>{lesson.distance}km</Badge>
            </View>
            {!!lesson.style && <Badge>{lesson.style}</Badge>}
            {!!lesson.minPerPrice && (
              <Base size={28} isBold>
                회당 {KrCurrency(lesson.minPerPrice)} 원 ~
              </Base>
            )}
          </View>
        </View>
        <View style={classes("h-48 flex-row gap-8")}>
          {days.length > 0 &&
            MONDAY_FIRST.map((day) => <Weekday key={day} day={day} isOn={days.includes(day)} />)}
        </View>
      </Pressable>
      {/* Beside the card's button, not in it: a screen reader cannot reach a button in a button. */}
      <View style={classes("absolute right-28 bottom-28 h-48 justify-center")}>
        <LikeButton
          liked={lesson.liked}
          likes={lesson.likes}
          size={40}
          onPress={() => like.mutate(!lesson.liked)}
        />
      </View>
    </View>
  );
}

/**
 * Days without a lesson are drawn too, in grey, so that a given day keeps its place from card to
 * card. They are hidden from screen readers, which would otherwise read them out like the days
 * that count.
 */
function Weekday({ day, isOn }: { day: number; isOn: boolean }) {
  return (
    <View
      aria-hidden={!isOn}
      style={classes(`w-48 rounded-24 flex-center ${isOn && "border-2 border-blue"}`)}
    >
      <Base size={22} isBold={isOn} color={isOn ? palette.blue : palette.gray900}>
        {shortDayName(day)}
      </Base>
    </View>
  );
}
