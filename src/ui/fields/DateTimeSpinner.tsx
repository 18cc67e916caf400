/*
 * Draws the wheels as scroll-snapping lists, two for a time and three for a date. The date belongs
 * to the caller: a wheel reports the value it comes to rest on or that is clicked, the spinner
 * turns it into a new date no later than `maximumDate`, and passes that up. The date then comes
 * back through the props, and a wheel that is not yet at its value scrolls there.
 */
import { useEffect, useRef, type CSSProperties } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { daysIn, turn, type DatePart, type DateTimeSpinnerProps } from "./dateTime";

/**
 * Both ends are included: `count(1, 3)` gives 1, 2, 3.
 */
const count = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** The browser's form of the phone's spinning wheels. */
export function DateTimeSpinner({ mode, date, maximumDate, onChange }: DateTimeSpinnerProps) {
  const [year, month] = [date.getFullYear(), date.getMonth()];
  const lastYear = maximumDate?.getFullYear() ?? now().getFullYear() + 10;
  const lastMonth = maximumDate && year === lastYear ? maximumDate.getMonth() : 11;
  // The wheels are shortened only at the limit: with a maximum of 15 March 2025, March 2025 offers
  // days 1 to 15, but February 2025 offers all 28.
  const lastDay =
    maximumDate && year === lastYear && month === lastMonth
      ? maximumDate.getDate()
      : daysIn(year, month);
  const wheels: [DatePart, value: number, values: number[], unit: string][] =
    mode === "time"
      ? [
          ["hour", date.getHours(), count(0, 23), "시"],
          ["minute", date.getMinutes(), count(0, 59), "분"],
        ]
      : [
          ["year", year, count(1920, lastYear), "년"],
          ["month", month + 1, count(1, lastMonth + 1), "월"],
          ["day", date.getDate(), count(1, lastDay), "일"],
        ];

  return (
    <View style={classes("flex-row justify-center px-40 py-20")}>
      <View
        style={[
          classes("position-absolute left-40 right-40 rounded-16 bg-slate50"),
          { top: vw(20) + 2 * row(), height: row() },
        ]}
      />
      {wheels.map(([part, value, values, unit]) => (
        <Wheel
          key={part}
          value={value}
          values={values}
          unit={unit}
          onChange={(to) => {
            // Shortened wheels are not enough. Turning 2024 to 2025 while on 20 June can pass a
            // maximum of 15 March 2025, and the hour and minute wheels are not shortened at all,
            // so the result is capped here.
            const next = turn(date, part, to);
            onChange(maximumDate && next > maximumDate ? maximumDate : next);
          }}
        />
      ))}
    </View>
  );
}

/** Five rows are seen; the one in the middle counts. */
const row = () => Math.round(vw(76));

function Wheel({
  value,
  values,
  unit,
  onChange,
}: {
  value: number;
  values: number[];
  unit: string;
  onChange: (value: number) => void;
}) {
  const list = useRef<HTMLDivElement>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const height = row();
  // The list is padded by two rows, so the row at index i is in the middle when `scrollTop` is i
  // rows: with rows of 40, index 3 is at 120.
  const place = values.indexOf(value) * height;

  useEffect(() => {
    // Compares whole rows, so a wheel that is less than half a row off is left to the browser's
    // snapping.
    if (list.current && Math.round(list.current.scrollTop / height) * height !== place) {
      list.current.scrollTop = place;
    }
  }, [place, height]);
  // Without this, a wheel removed within the delay would still report a value.
  useEffect(() => () => clearTimeout(settling.current), []);

  const settle = () => {
    // With rows of 40, a `scrollTop` of 85 rounds to index 2. An unchanged value is not reported,
    // so the scrolling done by the effect above does not come back as a change.
    const next = values[Math.round((list.current?.scrollTop ?? 0) / height)];
    if (next !== undefined && next !== value) onChange(next);
  };

  const frame: CSSProperties = {
    flex: 1,
    position: "relative",
    height: 5 * height,
    overflowY: "scroll",
    scrollSnapType: "y mandatory",
    scrollbarWidth: "none",
    outline: "none",
  };

  return (
    <div
      ref={list}
      role="listbox"
      aria-label={unit}
      tabIndex={0}
      style={frame}
      onScroll={() => {
        // Each scroll event restarts the wait, so `settle` runs once the wheel has been still for
        // 120 ms.
        clearTimeout(settling.current);
        settling.current = setTimeout(settle, 120);
      }}
    >
      <div style={{ padding: `${2 * height}px 0` }}>
        {values.map((each) => (
          <div
            key={each}
            role="option"
            aria-selected={each === value}
            style={{
              height,
              display: "flex",
              alignItems: "center",
              justifyContent: "center",
              scrollSnapAlign: "center",
              cursor: "pointer",
            }}
            onClick={() => onChange(each)}
          >
            <Base
              size={each === value ? 32 : 28}
              isBold={each === value}
              color={each === value ? palette.black : palette.gray200}
            >
              {`${each}${unit}`}
            </Base>
          </div>
        ))}
      </div>
    </div>
  );
}
