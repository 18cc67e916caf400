/*
 * Greets somebody who is not signed in with a heading and a carousel of pictures. Both lead to the
 * sign-in screens, the heading at any time and the carousel only from its last picture. The
 * carousel reports where it is about to stop, and the press handler checks that position.
 */
import { useRef } from "react";
import { Pressable, ScrollView } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

/**
 * The order matters: position, not label, decides which picture signs in, so new pictures belong
 * before the last. The first one is loaded with priority because it is on screen at once.
 */
const pictures: { source: number; label: string }[] = [
  { source: require("@/assets/guest/1.webp"), label: "내 볼링 실력을 한눈에" },
  { source: require("@/assets/guest/2.webp"), label: "치기만 하세요, 기록은 자동으로" },
  { source: require("@/assets/guest/3.webp"), label: "우리 클럽 정모, 이제 앱 하나로" },
  { source: require("@/assets/guest/4.webp"), label: "전국 볼러와 겨루는 재미" },
  { source: require("@/assets/guest/5.webp"), label: "로그인하고 시작하기" },
];

/** What a guest finds in place of a page of their own. The last picture shows a button. */
export function Unauth() {
  // A ref is enough, as only the press handler reads it and a swipe need not render anything. With
  // five pictures a tap works at index 4; at the starting 0 it does nothing.
  const current = useRef(0);
  const signIn = () => navigate("AuthNavigation");
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={classes("bg-white")}
      contentContainerStyle={classes("f-1 flex-center gap-40 py-40")}
    >
      <ScaleButton hitSlop={10} onPress={signIn}>
        <Base size={40} isBold>
          로그인 해주세요 :)
        </Base>
      </ScaleButton>
      <Carousel
        data={pictures}
        width={vw(560)}
        containerStyle={classes("rounded-20 overflow-hidden")}
        onBeforeSnapToItem={(index) => (current.current = index)}
        renderItem={({ item, index }) => (
          <Pressable onPress={() => current.current === pictures.length - 1 && signIn()}>
            <Picture
              source={item.source}
              label={item.label}
              isUrgent={index === 0}
              style={classes("w-560 h-860")}
            />
          </Pressable>
        )}
      />
    </ScrollView>
  );
}
