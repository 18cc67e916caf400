import { useEffect, useImperativeHandle, useRef, useState, type ReactNode } from "react";

import { vw } from "@/core/styles";

import type { UpsideDownListProps } from "./upsideDown";

/** Rows that are drawn, and put away, together. */
const BLOCK = 20;
/** How far beyond the window rows are drawn, in points. */
const REACH = 1500;
/** Until a block has been drawn. */
const GUESS = 80 * BLOCK;

/**
 * A browser holds a reversed column at its end by itself, whatever grows above. Blocks far from the
 * window leave only their height, so that a long conversation costs no more than a short one.
 */
export function UpsideDownList<Row extends { id: string }>({
  ref,
  rows,
  renderRow,
  top,
  onScroll,
  onOlder,
}: UpsideDownListProps<Row>) {
  const [view, setView] = useState<HTMLDivElement | null>(null);
  useImperativeHandle(ref, () => ({
    toNewest: () => view?.scrollTo({ top: 0, behavior: "smooth" }),
  }));

  // Blocks are counted from the first newest row, so that none changes its rows as others arrive.
  const [first, setFirst] = useState(rows[0]?.id);
  if (first === undefined && rows[0]) setFirst(rows[0].id);
  const middle = Math.max(
    0,
    rows.findIndex(({ id }) => id === first),
  );

  const blocks: ReactNode[] = [];
  for (let block = -Math.ceil(middle / BLOCK); middle + block * BLOCK < rows.length; block++) {
    const start = middle + block * BLOCK;
    const from = Math.max(0, start);
    const draw = () =>
      rows
        .slice(from, start + BLOCK)
        .map((row, index) => <div key={row.id}>{renderRow(row, from + index)}</div>)
        .reverse();
    blocks.unshift(<Block key={block} view={view} isNear={from < BLOCK} draw={draw} />);
  }

  function askForOlder() {
    if (view && view.scrollHeight - view.clientHeight + view.scrollTop < REACH) onOlder();
  }
  useEffect(askForOlder, [view, rows.length, onOlder]);

  return (
    <div
      ref={setView}
      onScroll={({ currentTarget: { scrollTop, clientHeight, scrollHeight } }) => {
        onScroll({
          nativeEvent: {
            contentOffset: { y: -scrollTop },
            layoutMeasurement: { height: clientHeight },
            contentSize: { height: scrollHeight },
          },
        });
        askForOlder();
      }}
      style={{
        flex: "1 1 0",
        minHeight: 0,
        display: "flex",
        flexDirection: "column-reverse",
        overflowY: "auto",
        overscrollBehavior: "contain",
      }}
    >
      <div style={{ paddingTop: vw(30), paddingBottom: vw(40) }}>
        {top}
        {blocks}
      </div>
    </div>
  );
}

interface BlockProps {
  view: HTMLDivElement | null;
  /** At first; then the window decides. */
  isNear: boolean;
  draw: () => ReactNode;
}

function Block({ view, isNear: isNearAtFirst, draw }: BlockProps) {
  const box = useRef<HTMLDivElement>(null);
  const [isNear, setNear] = useState(isNearAtFirst);
  const [height, setHeight] = useState(GUESS);

  useEffect(() => {
    if (!view || !box.current) return;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry) return;
        if (!entry.isIntersecting) setHeight(entry.boundingClientRect.height);
        setNear(entry.isIntersecting);
      },
      { root: view, rootMargin: `${REACH}px 0px` },
    );
    observer.observe(box.current);
    return () => observer.disconnect();
  }, [view]);

  return (
    <div ref={box} style={isNear ? undefined : { height }}>
      {isNear && draw()}
    </div>
  );
}
