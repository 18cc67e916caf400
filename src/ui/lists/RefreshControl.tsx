import { useEffect, useEffectEvent, useRef, type ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";

import { Drawing } from "../icons/Drawing";
import { holes, ring } from "../icons/shapes";
import { useRefreshing, type Refresh } from "./useRefreshing";
import { watchPull } from "./watchPull";

interface Props extends Refresh {
  /** These two come from the scroll view that is given this control. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** In points: where the ball rests while it turns, which is also how far it must be drawn. */
const REST = 56;
const BALL = 28;

/** Pull to refresh, for the `refreshControl` of any scroll view or list: a ball rolls in from above. */
export function RefreshControl({ onRefresh, minRefreshTime, style, children }: Props) {
  const { refreshing, refresh } = useRefreshing({ onRefresh, minRefreshTime });
  const frame = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const ball = useRef<HTMLDivElement>(null);

  /** Sets the styles directly, without a render: this runs for each move of the finger. */
  function moveTo(distance: number, duration: number) {
    if (!content.current || !ball.current) return;
    const transition = `transform ${duration}ms ease-out`;
    const transform = distance ? `translateY(${distance}px)` : "";
    Object.assign(content.current.style, { transition, transform });
    Object.assign(ball.current.style, {
      transition,
      transform: `translateY(${distance - BALL - (REST - BALL) / 2}px) rotate(${distance * 4}deg)`,
    });
  }

  const onPull = useEffectEvent((distance: number) => {
    if (!refreshing) moveTo(distance / 2, 0);
  });
  const onRelease = useEffectEvent((distance: number) => {
    if (refreshing) return;
    if (distance / 2 >= REST) refresh();
    else moveTo(0, 200);
  });

  useEffect(
    () => (frame.current === null ? undefined : watchPull(frame.current, { onPull, onRelease })),
    [],
  );

  useEffect(() => {
    if (!refreshing) return;
    moveTo(REST, 200);
    const rolling = ball.current?.firstElementChild?.animate(
      { rotate: ["0deg", "360deg"] },
      { duration: 800, iterations: Infinity },
    );
    return () => {
      rolling?.cancel();
      moveTo(0, 200);
    };
  }, [refreshing]);

  return (
    <View style={[style, { overflow: "hidden" }]}>
      <div ref={frame} style={fill}>
        <div ref={ball} style={above} role={refreshing ? "progressbar" : undefined}>
          <div style={{ height: BALL }}>
            <Drawing
              shapes={[{ area: ring(14, 14, 14) + holes(14, 14, 14, 2.2) }]}
              grid={[28, 28]}
              width={BALL}
              height={BALL}
              color={palette.blue}
            />
          </div>
        </div>
        <div ref={content} style={fill}>
          {children}
        </div>
      </div>
    </View>
  );
}

const fill = { display: "flex", flexDirection: "column", flex: 1, minHeight: 0 } as const;
const above = {
  position: "absolute",
  left: `calc(50% - ${BALL / 2}px)`,
  transform: `translateY(${-BALL - 1}px)`,
} as const;
