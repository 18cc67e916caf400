import type { ReactNode } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import Sortable, { useItemContext } from "react-native-sortables";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { keyOf } from "./bowlers";
import { RemoveButton } from "./RemoveButton";
import type { Bowler } from "./types";

interface DragListProps<T> {
  bowlers: T[];
  /** How long a finger rests on a row before it is lifted, in ms. */
  liftDelay: number;
  /** The part of a row by which it is lifted; it fills the row's width. */
  renderBowler: (bowler: T, index: number) => ReactNode;
  /** The end of a row, which lifts nothing: fields, and room to scroll the page by. */
  renderEnd?: (bowler: T) => ReactNode;
  onLift?: () => void;
  onReorder: (bowlers: T[]) => void;
  onRemove: (bowler: T) => void;
}

/** The bowlers of one team or lane, put in order by dragging. Each row starts with a cross. */
export function DragList<T extends Bowler>({
  bowlers,
  liftDelay,
  renderBowler,
  renderEnd,
  onLift,
  onReorder,
  onRemove,
}: DragListProps<T>) {
  return (
    <Sortable.Grid
      customHandle
      data={bowlers}
      keyExtractor={keyOf}
      dragActivationDelay={liftDelay}
      overDrag="vertical"
      enableActiveItemSnap={false}
      activeItemScale={1.02}
      inactiveItemOpacity={1}
      itemEntering={null}
      itemExiting={null}
      onDragStart={onLift}
      onDragEnd={({ data }) => onReorder(data)}
      renderItem={({ item, index }) => (
        <Row>
          <RemoveButton label={`${item.club_nick_name} 빼기`} onPress={() => onRemove(item)} />
          <View style={classes("flex ml-20")}>
            <Sortable.Handle>
              <View style={classes("h-100 flex-row align-center gap-16")}>
                {renderBowler(item, index)}
              </View>
            </Sortable.Handle>
          </View>
          {renderEnd?.(item)}
        </Row>
      )}
    />
  );
}

function Row({ children }: { children: ReactNode }) {
  const { isActive } = useItemContext();
  const { slate100, white } = palette;
  const background = useAnimatedStyle(() => ({
    backgroundColor: isActive.get() ? slate100 : white,
  }));
  return (
    <Animated.View style={[classes("flex-row align-center px-24"), background]}>
      {children}
    </Animated.View>
  );
}
