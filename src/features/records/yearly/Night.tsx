/*
 * Paints a night scene as three drawings stacked on one another: the sky with its stars, then the
 * moon with its glow, then the skyline. Only the middle one moves, driven by the value from
 * `useRise`. Because the skyline is painted last, the moon comes up from behind it. Stars and
 * skyline are computed by formula when the module loads, so they look the same on each render.
 */
import { useId } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { holes, pin, ring, sparkle } from "@/ui/icons/shapes";

import { useRise } from "./reveal";

/** Scattered so that no two stars ever stand in a row, and none among the digits of the title. */
const stars = Array.from({ length: 50 }, (_, index) => ({
  x: (index * 161.8) % 660,
  y: 24 + ((index * index * 37.7) % 300),
  size: 1 + (index % 3) * 0.7,
}))
  .filter(({ x, y }) => x > 320 || y > 110)
  .map(({ x, y, size }) => ring(x, y, size))
  .join("");
const sparkles = sparkle(92, 196, 13) + sparkle(300, 130, 9) + sparkle(612, 236, 11);

/** Pins of all sizes: the skyline of a town that bowls. */
const skyline =
  Array.from({ length: 11 }, (_, index) =>
    pin(14 + index * 63, 268 - ((index * 47) % 70), 260),
  ).join("") + "M0 400H660V660H0Z";

/**
 * In units of the 660 grid, and where the moon ends up: its disc then reaches from 72 to 240. The
 * glow is 1.8 times as wide, with a radius of about 151, and the disc painted over it hides its
 * inner part.
 */
const moon = { x: 470, y: 156, r: 84 };

/** A night sky over the lane; its moon is a ball, and comes up when the card is seen. */
export function Night() {
  // Makes the gradient ids unique to this instance. On the web, ids belong to the whole document,
  // and a second drawing with the same ones could take its colours from the wrong gradient.
  const id = useId();
  const risen = useRise(1, 1400);
  // A worklet can only call worklets, and `vw` is none.
  const distance = vw(150);
  // At 0 the moon's layer lies the full distance too low, at 0.5 half of it, and at 1 it is in
  // place. The whole layer is shifted, so glow, disc and holes stay together.
  const climb = useAnimatedStyle(() => ({
    transform: [{ translateY: distance * (1 - risen.get()) }],
  }));

  // The order of the layers is their depth; moving the skyline up would put the moon in front of
  // the town.
  return (
    <View aria-hidden style={classes("position-absolute top-0 left-0 w-full h-full")}>
      <Layer>
        <Defs>
          <LinearGradient id={`${id}sky`} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor={palette["dark-blue"]} />
            <Stop offset={1} stopColor={palette["deep-blue"]} />
          </LinearGradient>
        </Defs>
        <Path d="M-10 0H670V660H-10Z" fill={`url(#${id}sky)`} />
        <Path d={stars} fill={palette.white} fillOpacity={0.5} />
        <Path d={sparkles} fill={palette.sky80} />
      </Layer>
      <Animated.View style={[classes("position-absolute top-0 left-0 w-full h-full"), climb]}>
        <Layer>
          <Defs>
            <RadialGradient id={`${id}glow`}>
              <Stop offset={0.4} stopColor={palette.sky80} stopOpacity={0.35} />
              <Stop offset={1} stopColor={palette.sky80} stopOpacity={0} />
            </RadialGradient>
            <RadialGradient id={`${id}moon`} cx={0.35} cy={0.3} r={0.8}>
              <Stop offset={0} stopColor={palette.white} />
              <Stop offset={1} stopColor={palette.sky80} />
            </RadialGradient>
          </Defs>
          <Circle cx={moon.x} cy={moon.y} r={moon.r * 1.8} fill={`url(#${id}glow)`} />
          <Circle cx={moon.x} cy={moon.y} r={moon.r} fill={`url(#${id}moon)`} />
          <Path d={holes(moon.x, moon.y, moon.r)} fill={palette["light-blue"]} fillOpacity={0.55} />
        </Layer>
      </Animated.View>
      <Layer>
        <Path d={skyline} fill="#0b1a55" />
      </Layer>
    </View>
  );
}

/**
 * Gives each drawing the same grid and the same box, so that coordinates match from layer to
 * layer. Being absolute, the layers overlap instead of standing one below the other.
 */
function Layer({ children }: { children: React.ReactNode }) {
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 660 660"
      style={classes("position-absolute top-0 left-0")}
    >
      {children}
    </Svg>
  );
}
