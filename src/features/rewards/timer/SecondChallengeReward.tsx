/*
 * Lets the user pick one of two gift boxes and moves on to the prize screen after the opening
 * animation. The pick sets one piece of state, which locks both boxes, starts the transition and
 * arms a timer; when the timer ends, the reward type from the route, not the box, decides the next
 * screen. Leaving goes through a dialog that warns of losing the reward.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Pressable, View } from "react-native";
import Animated from "react-native-reanimated";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Back } from "../daily/Back";
import { CancelDialog } from "../daily/dialogs";
import { useEventQuery } from "../daily/useEventQuery";
import { Artwork } from "./Artwork";
import { giftboxBlue, giftboxRed } from "./pictures";
import { secondChallengeQuery } from "./queries";

/**
 * Shared by the transition and the timer, so that the next screen opens just as the chosen box
 * reaches its full size.
 */
const PICK_MS = 1500;

/**
 * The scale does not change the layout, so the vanished box still takes its room in the row.
 * `centred` shifts the chosen one sideways to make up for that, in opposite directions for the
 * two.
 */
const boxes = [
  { name: "blueBox", label: "파란 선물 상자", picture: giftboxBlue, centred: "left-150" },
  { name: "redBox", label: "빨간 선물 상자", picture: giftboxRed, centred: "left-n150" },
] as const;

const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });

const wiggle = {
  animationName: {
    from: turned(0),
    "25%": turned(5),
    "50%": turned(-5),
    "75%": turned(5),
    to: turned(0),
  },
  animationDuration: "1200ms",
  animationTimingFunction: "ease-in-out",
  animationIterationCount: "infinite",
} as const;

/** The pick is for suspense only: the server has decided the gift. */
export default function SecondChallengeReward({ route }: RootScreenProps<"SecondChallengeReward">) {
  const { eventIdx, sceIdx, rewardType } = route.params;
  const isFocused = useIsFocused();
  // The first pick stands: the updater keeps an earlier value even if a second press arrives
  // before the boxes are disabled.
  const [chosen, setChosen] = useState<"blueBox" | "redBox">();
  const [isLeaving, setIsLeaving] = useState(false);
  useEventQuery(secondChallengeQuery(eventIdx));
  useBackButton(() => undefined);

  useEffect(() => {
    if (!chosen || !isFocused) return;
    // Losing focus or unmounting clears the timer. With a pick already made, regaining focus
    // starts the full delay again.
    const timer = setTimeout(() => {
      setIsLeaving(false);
      // Any reward type other than "pin" leads to the coupon screen.
      const screen = rewardType === "pin" ? "SecondChallengePin" : "SecondChallengeTessavo";
      navigate(screen, { eventIdx, sceIdx, rewardType });
    }, PICK_MS);
    return () => clearTimeout(timer);
  }, [chosen, isFocused, eventIdx, sceIdx, rewardType]);

  function goSecondChallenge() {
    setIsLeaving(false);
    navigate("SecondChallenge", { eventIdx });
  }

  return (
    <View style={classes("flex bg-slate50 overflow-hidden")}>
      <Back onBack={() => setIsLeaving(true)} />
      <Base role="heading" size={52} isBold style={classes("my-80 text-center lh-72")}>
        {"두가지 중 마음에 드는\n하나를 선택해주세요!"}
      </Base>
      <View
        style={classes(
          `flex-row px-50 ${chosen ? "h-800 flex-center" : "h-400 justify-space-between"}`,
        )}
      >
        {boxes.map(({ name, label, picture, centred }) => {
          const isChosen = chosen === name;
          // Before a pick both boxes have scale 1. Afterwards the chosen one gets 1 * 2 = 2 and
          // the other 0 * 2 = 0; the opacity is capped at 1, so the other one fades while it
          // shrinks.
          const scale = chosen ? Number(isChosen) * 2 : 1;
          return (
            <Animated.View
              key={name}
              style={[
                isChosen && classes(`${centred} z-index-1`),
                {
                  opacity: Math.min(scale, 1),
                  transform: [{ scale }],
                  transitionProperty: ["opacity", "transform"],
                  transitionDuration: PICK_MS,
                  transitionTimingFunction: "ease-in-out",
                },
              ]}
            >
              <Pressable
                role="button"
                aria-label={label}
                disabled={chosen !== undefined}
                onPress={() => setChosen((first) => first ?? name)}
              >
                <Animated.View style={isChosen && wiggle}>
                  <Artwork picture={picture} />
                </Animated.View>
              </Pressable>
            </Animated.View>
          );
        })}
      </View>
      <CancelDialog
        isVisible={isLeaving}
        title="보상을 포기하시나요?"
        text={"페이지를 나가면 보상 받기가 불가능해요.\n선물 카드를 선택해 보상을 받아가세요!"}
        stayText="이어서 고르기"
        onLeave={goSecondChallenge}
        onStay={() => setIsLeaving(false)}
      />
    </View>
  );
}
