import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactElement,
  type Ref,
} from "react";
import {
  Platform,
  ScrollView,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

export interface CarouselHandle {
  readonly currentIndex: number;
  snapToItem: (index: number) => void;
  snapToNext: () => void;
  snapToPrev: () => void;
}

interface CarouselProps<Item> {
  data: readonly Item[];
  renderItem: (info: { item: Item; index: number }) => ReactElement | null;
  /** Of the carousel and of each item, in points. */
  width: number;
  firstItem?: number;
  inactiveSlideScale?: number;
  /** Draw a bullet for each item. */
  pagination?: boolean;
  paginationStyle?: {
    container?: StyleProp<ViewStyle>;
    bullet?: StyleProp<ViewStyle>;
    activeColor?: string;
  };
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentContainerCustomStyle?: StyleProp<ViewStyle>;
  /** An item is coming into view. */
  onBeforeSnapToItem?: (index: number) => void;
  /** An item has come to rest. */
  onSnapToItem?: (index: number) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Without it only the handle moves the items. */
  scrollEnabled?: boolean;
  /** Draw all items at once, not each when it comes near. */
  useScrollView?: boolean;
  autoplay?: boolean;
  autoplayInterval?: number;
  ref?: Ref<CarouselHandle>;
}

/** Without a scroll event for so long, the carousel rests. */
const REST = 90;

const isWeb = Platform.OS === "web";
/** A browser snaps by these; on a phone the scroll view does it. */
const snapping: object = { scrollSnapType: "x mandatory" };
const snapped: object = { scrollSnapAlign: "start", scrollSnapStop: "always" };
const fixed: object = { overflowX: "hidden", scrollSnapType: "none" };

/** Items side by side, one a page. */
export function Carousel<Item>({
  data,
  renderItem,
  width,
  firstItem = 0,
  inactiveSlideScale = 1,
  pagination = true,
  paginationStyle = {},
  style,
  containerStyle,
  contentContainerCustomStyle,
  onBeforeSnapToItem,
  onSnapToItem,
  onScroll,
  scrollEnabled = true,
  useScrollView = false,
  autoplay = false,
  autoplayInterval = 5000,
  ref,
}: CarouselProps<Item>) {
  const [active, setActive] = useState(firstItem);
  // An item stays once it was near: what was typed or scrolled in it is still there.
  const [near, setNear] = useState({ from: firstItem - 1, to: firstItem + 1 });
  const scroller = useRef<ScrollView>(null);
  const position = useRef({ index: firstItem, settled: firstItem, isHeld: false, isSent: false });
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const last = data.length - 1;

  function head(index: number) {
    if (index === position.current.index) return;
    position.current.index = index;
    setActive(index);
    setNear(({ from, to }) => ({ from: Math.min(from, index - 1), to: Math.max(to, index + 1) }));
    onBeforeSnapToItem?.(index);
  }

  function settle() {
    const { index, settled } = position.current;
    position.current.isSent = false;
    if (index === settled) return;
    position.current.settled = index;
    onSnapToItem?.(index);
  }

  function snapToItem(index: number) {
    if (index < 0 || index > last) return;
    position.current.isSent = index !== position.current.index;
    head(index);
    scroller.current?.scrollTo({ x: index * width, animated: true });
  }

  useImperativeHandle(ref, () => ({
    get currentIndex() {
      return position.current.index;
    },
    snapToItem,
    snapToNext: () => snapToItem(position.current.index + 1),
    snapToPrev: () => snapToItem(position.current.index - 1),
  }));

  useLayoutEffect(() => {
    scroller.current?.scrollTo({ x: position.current.index * width, animated: false });
  }, [width]);

  const advance = useEffectEvent(() => {
    if (!position.current.isHeld) snapToItem(active === last ? 0 : active + 1);
  });
  useEffect(() => {
    if (!autoplay) return;
    const timer = setInterval(advance, autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplay, autoplayInterval, active]);

  useEffect(() => () => clearTimeout(rest.current), []);

  function hold(isHeld: boolean) {
    position.current.isHeld = isHeld;
    if (isHeld) position.current.isSent = false;
  }

  return (
    <View style={style}>
      <View style={containerStyle}>
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled={!isWeb}
          scrollEnabled={isWeb || scrollEnabled}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          contentOffset={{ x: firstItem * width, y: 0 }}
          contentContainerStyle={contentContainerCustomStyle}
          style={[{ width }, isWeb && (scrollEnabled ? snapping : fixed)]}
          onTouchStart={() => hold(true)}
          onTouchEnd={() => hold(false)}
          onTouchCancel={() => hold(false)}
          onScroll={(event) => {
            const { x } = event.nativeEvent.contentOffset;
            const index = Math.min(Math.max(Math.round(x / width), 0), last);
            if (!position.current.isSent) head(index);
            clearTimeout(rest.current);
            if (Math.abs(x - index * width) < 1) rest.current = setTimeout(settle, REST);
            onScroll?.(event);
          }}
        >
          {data.map((item, index) => (
            <View
              key={index}
              aria-hidden={index !== active}
              style={[
                { width },
                isWeb && snapped,
                inactiveSlideScale !== 1 &&
                  index !== active && { transform: [{ scale: inactiveSlideScale }] },
              ]}
            >
              {(useScrollView || (index >= near.from && index <= near.to)) &&
                renderItem({ item, index })}
            </View>
          ))}
        </ScrollView>
      </View>
      {pagination && (
        <View
          style={[classes("flex-row justify-center mt-20 mx-n4"), paginationStyle.container]}
          aria-hidden
        >
          {data.map((_, index) => (
            <View
              key={index}
              style={[
                classes("w-12 h-12 rounded-6 mx-4"),
                paginationStyle.bullet,
                {
                  backgroundColor:
                    index === active
                      ? (paginationStyle.activeColor ?? palette.blue)
                      : palette.gray300,
                },
              ]}
            />
          ))}
        </View>
      )}
    </View>
  );
}
