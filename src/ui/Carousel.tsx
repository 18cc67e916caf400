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
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { inert } from "./inert";

export interface CarouselHandle {
  readonly currentIndex: number;
  snapToItem: (index: number) => void;
  /** Without animation and without callbacks. */
  jumpToItem: (index: number) => void;
  snapToNext: () => void;
  snapToPrev: () => void;
}

export interface CarouselProps<Item> {
  data: readonly Item[];
  renderItem: (info: { item: Item; index: number }) => ReactElement | null;
  /** Of the carousel and of each item, in points. */
  width: number;
  /** For narrower items: the neighbours of the one in the middle show at the sides. */
  itemWidth?: number;
  firstItem?: number;
  inactiveSlideScale?: number;
  /** Take all the height there is, as pages of a screen; otherwise it is as high as its items. */
  fillsHeight?: boolean;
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

/** A snap has ended after this many ms without a scroll event. */
const SNAP_END_DELAY = 90;

const isWeb = Platform.OS === "web";
/** A browser snaps by these; on a phone the scroll view does it. */
const snapping: object = { scrollSnapType: "x mandatory" };
const snapped: object = { scrollSnapAlign: "center", scrollSnapStop: "always" };
const oneAtATime = { disableIntervalMomentum: true, decelerationRate: "fast" } as const;
const fixed: object = { overflowX: "hidden", scrollSnapType: "none" };

function createHandle(
  getIndex: () => number,
  snapToItem: (index: number) => void,
  jumpToItem: (index: number) => void,
): CarouselHandle {
  return {
    get currentIndex() {
      return getIndex();
    },
    snapToItem,
    jumpToItem,
    snapToNext: () => snapToItem(getIndex() + 1),
    snapToPrev: () => snapToItem(getIndex() - 1),
  };
}

/** Items side by side, one a page. */
export function Carousel<Item>({
  data,
  renderItem,
  width: fullWidth,
  itemWidth,
  firstItem = 0,
  inactiveSlideScale = 1,
  fillsHeight = false,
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
  const width = itemWidth ?? fullWidth;
  const [active, setActive] = useState(firstItem);
  // An item stays once it was near: what was typed or scrolled in it is still there.
  const [near, setNear] = useState({ from: firstItem - 1, to: firstItem + 1 });
  const scroller = useRef<ScrollView>(null);
  const position = useRef({
    index: firstItem,
    settled: firstItem,
    isTouched: false,
    isScrollingByCode: false,
    isDrawn: false,
  });
  const snapEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const last = data.length - 1;

  function moveTo(index: number) {
    position.current.index = index;
    setActive(index);
    setNear(({ from, to }) => ({ from: Math.min(from, index - 1), to: Math.max(to, index + 1) }));
  }

  function activate(index: number) {
    if (index === position.current.index) return;
    moveTo(index);
    onBeforeSnapToItem?.(index);
  }

  function finishSnap() {
    const { index, settled } = position.current;
    position.current.isScrollingByCode = false;
    if (index === settled) return;
    position.current.settled = index;
    onSnapToItem?.(index);
  }

  function snapToItem(index: number) {
    if (index < 0 || index > last) return;
    position.current.isScrollingByCode = index !== position.current.index;
    // The end of the snap before would be taken for the end of this one.
    if (position.current.isScrollingByCode) clearTimeout(snapEndTimer.current);
    activate(index);
    scroller.current?.scrollTo({ x: index * width, animated: true });
  }

  function jumpToItem(index: number) {
    moveTo(index);
    position.current.settled = index;
    scroller.current?.scrollTo({ x: index * width, animated: false });
  }

  useImperativeHandle(ref, () =>
    createHandle(() => position.current.index, snapToItem, jumpToItem),
  );

  useLayoutEffect(() => {
    scroller.current?.scrollTo({ x: position.current.index * width, animated: false });
  }, [width]);

  /** A browser can't scroll a covered screen: what was set meanwhile is made up for when it shows. */
  function restorePosition({ nativeEvent }: LayoutChangeEvent) {
    const { index, isDrawn: wasDrawn } = position.current;
    const isDrawn = nativeEvent.layout.width > 0;
    position.current.isDrawn = isDrawn;
    if (isDrawn && !wasDrawn) scroller.current?.scrollTo({ x: index * width, animated: false });
  }

  /** A browser scrolls to what is pressed or focused, also where only the handle may move the items. */
  function bringBack(x: number): boolean {
    const { index, isScrollingByCode } = position.current;
    const isMoved = !isScrollingByCode && Math.abs(x - index * width) >= 1;
    if (isMoved) scroller.current?.scrollTo({ x: index * width, animated: false });
    return isMoved;
  }

  const advance = useEffectEvent(() => {
    if (!position.current.isTouched) snapToItem(active === last ? 0 : active + 1);
  });
  useEffect(() => {
    if (!autoplay) return;
    const timer = setInterval(advance, autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplay, autoplayInterval, active]);

  useEffect(() => () => clearTimeout(snapEndTimer.current), []);

  function setTouched(isTouched: boolean) {
    position.current.isTouched = isTouched;
    if (isTouched) position.current.isScrollingByCode = false;
  }

  return (
    <View style={[fillsHeight && classes("flex"), style]}>
      <View style={[fillsHeight && classes("flex"), containerStyle]}>
        <ScrollView
          ref={scroller}
          horizontal
          nestedScrollEnabled
          pagingEnabled={!isWeb && !itemWidth}
          {...(itemWidth && !isWeb ? { snapToInterval: itemWidth, ...oneAtATime } : {})}
          scrollEnabled={isWeb || scrollEnabled}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          contentOffset={{ x: firstItem * width, y: 0 }}
          contentContainerStyle={[
            { paddingHorizontal: (fullWidth - width) / 2 },
            contentContainerCustomStyle,
          ]}
          style={[
            { width: fullWidth, flexGrow: fillsHeight ? 1 : 0 },
            isWeb && (scrollEnabled ? snapping : fixed),
          ]}
          onLayout={isWeb ? restorePosition : undefined}
          onTouchStart={() => setTouched(true)}
          onTouchEnd={() => setTouched(false)}
          onTouchCancel={() => setTouched(false)}
          onScroll={(event) => {
            const { x } = event.nativeEvent.contentOffset;
            if (isWeb && !scrollEnabled && bringBack(x)) return;
            const index = Math.min(Math.max(Math.round(x / width), 0), last);
            if (!position.current.isScrollingByCode) activate(index);
            clearTimeout(snapEndTimer.current);
            if (Math.abs(x - index * width) < 1)
              snapEndTimer.current = setTimeout(finishSnap, SNAP_END_DELAY);
            onScroll?.(event);
          }}
        >
          {data.map((item, index) => (
            <View
              key={index}
              {...inert(index !== active)}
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
