/*
 * Shows a titled list of people who gave the same answer, with a count above and one action button
 * below. The panel keeps no state: the caller supplies the people, the texts and what the button
 * does. A missing list and an empty list are told apart throughout, so that nobody is shown as
 * absent before the answer is known. The count is exported for use without the list.
 */
import dayjs from "dayjs";
import { Pressable, ScrollView, View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";

/** Somebody who has answered. */
export interface Respondent {
  /**
   * Serves as the React key, so it must be unique within one list.
   */
  id: Id;
  nickName: string;
  picture?: string | null;
  /**
   * Missing or unreadable times leave the second line of the card out.
   */
  answeredAt?: string | null;
  /**
   * Colors the name blue, so that viewers find themselves in the list.
   */
  isMe: boolean;
}

interface AttendancePanelProps {
  /** The words before the count. */
  title: string;
  /** Missing until they are known. */
  people: Respondent[] | undefined;
  /** Under the icon while the list is empty. */
  emptyText?: string;
  button: {
    text: string;
    color: PaletteColor;
    /**
     * White when left out.
     */
    textColor?: PaletteColor;
    disabled?: boolean;
    onPress: () => void;
  };
}

/** Those who come, or those who don't, above the viewer's own button. Two of them share a row. */
export function AttendancePanel({ title, people, emptyText, button }: AttendancePanelProps) {
  // The list area has a fixed height, so the panel keeps its size in all three states: blank while
  // `people` is undefined, an icon with the optional text for an empty list, and otherwise the
  // cards. `nestedScrollEnabled` lets the cards scroll on Android inside a page that scrolls
  // itself.
  return (
    <View role="group" aria-label={title} style={classes("flex")}>
      <AttendanceCount title={title} count={people?.length} />
      <View style={classes("mt-16 rounded-20 bg-white overflow-hidden")}>
        <View style={classes("h-428")}>
          {people?.length ? (
            <ScrollView nestedScrollEnabled contentContainerStyle={classes("px-18")}>
              {people.map((person, index) => (
                <WatingMemberCard key={person.id} person={person} index={index} />
              ))}
            </ScrollView>
          ) : (
            people && (
              <View style={classes("flex flex-center gap-20")}>
                <View style={classes("w-110 h-110 rounded-55 flex-center bg-gray100")}>
                  <SmallIcon type="user" size={vw(48)} fill={palette.gray700} />
                </View>
                {emptyText ? <Base color={palette.gray200}>{emptyText}</Base> : null}
              </View>
            )
          )}
        </View>
        <Pressable
          role="button"
          disabled={button.disabled}
          style={({ pressed }) =>
            classes(`h-90 flex-center bg-${button.color} ${pressed ? "opacity-0.7" : ""}`)
          }
          onPress={() => button.onPress()}
        >
          <Base size={28} isBold color={palette[button.textColor ?? "white"]}>
            {button.text}
          </Base>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * An undefined count leaves the number out, while 0 is shown as "0명"; a plain truth check would
 * mix up the two.
 */
export function AttendanceCount({ title, count }: { title: string; count: number | undefined }) {
  return (
    <Base size={28} isBold>
      {`${title} `}
      <Base size={28} isBold color={palette.red}>
        {count !== undefined && `${count}명`}
      </Base>
    </Base>
  );
}

/**
 * The index counts from 0: the first card is numbered 1 and has no line above it, and each later
 * one has a border to part it from the card before.
 */
function WatingMemberCard({ person, index }: { person: Respondent; index: number }) {
  // dayjs takes undefined as the current time but null as an invalid date. Turning undefined into
  // null keeps a person without a time from being shown as having answered just now.
  const answeredAt = dayjs(person.answeredAt ?? null);
  return (
    <View
      style={classes(
        `h-96 flex-row align-center gap-12 ${index ? "border-top-2 border-gray400" : ""}`,
      )}
    >
      <Base color={palette.gray200} style={classes("nw-30 text-center font-italic")}>
        {index + 1}
      </Base>
      <Picture
        source={picture(person)}
        fallback={picture()}
        style={classes("w-62 h-62 rounded-31")}
      />
      <View style={classes("flex gap-2")}>
        <Base size={26} isBold numberOfLines={1} color={person.isMe ? palette.blue : undefined}>
          {person.nickName}
        </Base>
        {answeredAt.isValid() && (
          <Base size={22} color={palette.gray200}>
            {answeredAt.format("MM. DD HH:mm")}
          </Base>
        )}
      </View>
    </View>
  );
}
