/*
 * Draws the inputs for price, bowling center, club and tags. They keep no value of their own: each
 * shows what the parent passes in and reports changes or presses back to it. Only the club field
 * loads data, through a query whose cached result it shares with the rest of the editor.
 */
import { useQuery } from "@tanstack/react-query";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import { DefaultField } from "@/ui/fields/DefaultField";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Picker } from "@/ui/fields/Picker";
import { SearchMark } from "@/ui/icons/drawings";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Touch } from "@/ui/Touch";

import { writableClubsQuery } from "../queries";
import type { TextFieldProps } from "../shared/PostFields";
import { formatPrice } from "./form";

// The fields that only some boards have.

export function PriceField({ value, onChange, error }: TextFieldProps) {
  // Typed text passes through `formatPrice` before it reaches the parent, so the field shows the
  // formatted value. The icon lies over the field's left padding and lets touches through.
  return (
    <View>
      <View>
        <DefaultField
          placeholder="가격을 입력해주세요."
          keyboardType="numeric"
          maxLength={40}
          value={value}
          onChangeText={(typed) => onChange(formatPrice(typed))}
          style={classes("pl-54 pr-0")}
        />
        <View style={[classes("absolute top-0 bottom-0 flex-center"), { pointerEvents: "none" }]}>
          <SmallIcon type="cost" size={vw(36)} fill={value ? palette.black : "#888888"} />
        </View>
      </View>
      <InvalidFeedback>{error}</InvalidFeedback>
    </View>
  );
}

interface CenterFieldProps {
  /**
   * Without a name, or with an empty one, the gray prompt is shown.
   */
  name?: string;
  onPress: () => void;
  error?: string;
}

/**
 * Not a text field: a press leaves the choice of a center to the parent, which then passes the
 * name back in.
 */
export function CenterField({ name, onPress, error }: CenterFieldProps) {
  return (
    <View>
      <Pressable
        role="button"
        style={classes("h-100 flex-row align-center gap-20 border-bottom-2 border-gray100")}
        onPress={onPress}
      >
        <Base
          size={28}
          isBold={Boolean(name)}
          color={name ? palette.dark : palette.gray200}
          numberOfLines={1}
          style={classes("flex")}
        >
          {name || "볼링장을 선택해주세요."}
        </Base>
        <SearchMark size={vw(37)} />
      </Pressable>
      <InvalidFeedback>{error}</InvalidFeedback>
    </View>
  );
}

export function ClubField({ value, onChange, error }: TextFieldProps) {
  // `refetchOnMount: false` reuses clubs already in the cache; with none there, the query still
  // loads them.
  const { data, isError, refetch } = useQuery({
    ...writableClubsQuery(useUser()?.member_idx),
    // The editor has asked when it opened.
    refetchOnMount: false,
  });
  // Ids become text, because the field's value is text and must match an item. Until the query has
  // data the list is empty.
  const clubs = (data ?? []).map((club) => ({
    value: String(club.club_idx),
    label: club.club_name,
  }));

  return (
    <View>
      <Picker
        placeholder="클럽을 선택해주세요."
        items={clubs}
        value={value}
        onChange={onChange}
        fontSize={28}
        icon={<SearchMark size={vw(37)} />}
      />
      {isError && !data ? (
        <Touch hitSlop={vw(20)} style={classes("mt-20")} onPress={() => void refetch()}>
          <Base color={palette.red} style={classes("text-underline")}>
            클럽 목록을 불러오지 못했습니다. 다시 시도
          </Base>
        </Touch>
      ) : (
        <InvalidFeedback>{error}</InvalidFeedback>
      )}
    </View>
  );
}

/**
 * Takes no `error` from its props, so a message passed to it is not shown; the red line below is a
 * fixed example.
 */
export function TagField({ value, onChange }: TextFieldProps) {
  return (
    <View>
      <Autosize
        placeholder="태그를 넣어주세요!"
        fontSize={26}
        minHeight={vw(40)}
        value={value}
        onChangeText={onChange}
        style={classes("px-0 border-bottom-2 border-gray100")}
      />
      <Base size={22} color={palette.red} style={classes("mt-16")}>
        ex) #토브린 #토브린은사랑입니다!
      </Base>
    </View>
  );
}
