import { createContext, type ReactNode, useContext, useState } from "react";
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { StageContext } from "./stage";

export type CardName = "average" | "ranks" | "months" | "figures" | "honors";

interface Around {
  /** How far down the diary has been on the screen, in points; nothing in a picture of a card. */
  seen?: number;
  /** Sends a picture of a card; absent in diaries of others. */
  onShare?: (card: CardName) => void;
  /** The card whose picture is being made. */
  shared?: CardName;
}

export const AroundCards = createContext<Around>({});

interface CardProps {
  name: CardName;
  style?: StyleProp<ViewStyle>;
  isDark?: boolean;
  /** Nothing that is worth a picture. */
  isEmpty?: boolean;
  /** Drawn behind everything. */
  ground?: ReactNode;
  children: ReactNode;
}

/** One page of the diary. Its figures come in when it is first seen. */
export function Card({
  name,
  style,
  isDark = false,
  isEmpty = false,
  ground,
  children,
}: CardProps) {
  const { seen, shared, onShare } = useContext(AroundCards);
  const [top, setTop] = useState(Infinity);
  const ink = isDark ? palette.white : palette.gray200;

  return (
    <View
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={[classes("w-660 rounded-40 overflow-hidden"), style]}
    >
      <StageContext
        value={seen === undefined ? "still" : top + vw(200) < seen ? "playing" : "waiting"}
      >
        {ground}
        {children}
      </StageContext>
      {onShare && !isEmpty && (
        <ScaleButton
          aria-label="이미지로 공유"
          hitSlop={vw(12)}
          disabled={shared !== undefined}
          onPress={() => onShare(name)}
          style={classes("position-absolute top-16 right-16 w-64 h-64 flex-center")}
        >
          {shared === name ? (
            <ActivityIndicator color={ink} />
          ) : (
            <DefaultIcon type="share" size={vw(36)} fill={ink} />
          )}
        </ScaleButton>
      )}
    </View>
  );
}
