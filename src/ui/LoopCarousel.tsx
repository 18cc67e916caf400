import { useRef } from "react";

import { Carousel, type CarouselHandle, type CarouselProps } from "./Carousel";

/** Copies beyond each end: enough for quick swipes between which the carousel does not rest. */
const SPARE = 4;

type LoopCarouselProps<Item> = Pick<
  CarouselProps<Item>,
  "data" | "renderItem" | "width" | "itemWidth" | "firstItem" | "onBeforeSnapToItem"
>;

/** A carousel that wraps around: at rest on a copy, it jumps to the item itself. */
export function LoopCarousel<Item>({
  data,
  renderItem,
  firstItem = 0,
  onBeforeSnapToItem,
  ...size
}: LoopCarouselProps<Item>) {
  const carousel = useRef<CarouselHandle>(null);
  const indexAt = (page: number) => (page + SPARE * (data.length - 1)) % data.length;
  const pages = Array.from({ length: data.length + 2 * SPARE }, (_, page) => indexAt(page));

  return (
    <Carousel
      {...size}
      ref={carousel}
      data={pages}
      firstItem={firstItem + SPARE}
      pagination={false}
      useScrollView
      renderItem={({ item: index }) => {
        const item = data[index];
        return item === undefined ? null : renderItem({ item, index });
      }}
      onBeforeSnapToItem={(page) => onBeforeSnapToItem?.(indexAt(page))}
      onSnapToItem={(page) => {
        const home = indexAt(page) + SPARE;
        if (home !== page) carousel.current?.jumpToItem(home);
      }}
    />
  );
}
