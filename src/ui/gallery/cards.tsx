/*
 * Lays out event and club cards from sample data, each varying a field or prop that the card has
 * to handle, such as an empty picture path, a highlight or a blinded post. Variants are spread
 * into new objects, so the shared club sample is never changed.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";

import { CategoryTitle } from "../cards/CategoryTitle";
import { ClubCard } from "../cards/ClubCard";
import { EventCard } from "../cards/EventCard";
import { samplePost } from "./samplePosts";

/**
 * The average is a string here but the number 201.2 on the long-named card, so ClubCard has to
 * take both. The last card pairs "0" with an empty category list.
 */
const club = {
  club_idx: 7,
  club_name: "강남 스트라이크 클럽",
  symbol: "",
  sido: "서울",
  gugun: "강남구",
  center_name: "강남 스트라이크존",
  category: [{ item_value: "정기모임" }, { item_value: "초보환영" }],
  member_count: 42,
  club_avr: "187.34",
  club_game_count: 1204,
};

export default function Section() {
  return (
    <View style={classes("gap-30")}>
      <CategoryTitle title="이벤트" root="ClubsIndex" />
      <EventCard post={samplePost(1)} />
      <EventCard post={{ ...samplePost(7), file_path: "" }} />
      <EventCard post={{ ...samplePost(2), highlight: "#faf7ce" }} />
      <EventCard post={samplePost(3)} highlight="게임" highlightTitle />
      <EventCard post={samplePost(30)} highlight="댓글" highlightContent />
      <EventCard post={{ ...samplePost(5), is_blind: "T" }} />
      <EventCard post={{ ...samplePost(6), whodel: "admin@tovrin.test" }} />
      <CategoryTitle title="클럽" root="" />
      <ClubCard club={club} />
      <ClubCard
        club={{ ...club, club_name: "주말에만 만나는 아주 긴 이름의 볼링 클럽", club_avr: 201.2 }}
      />
      <ClubCard club={{ ...club, category: [], club_avr: "0" }} />
    </View>
  );
}
