/*
 * Shows the average and the number of games of a period, with a chart drawn by a web page inside
 * the app. averageOver works out the figures on each render; the page gets them as a message once
 * it has loaded, and again whenever it reloads or the message changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { config } from "@/core/config";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { WebPage } from "@/platform/webpage/WebPage";
import type { WebPageHandle } from "@/platform/webpage/types";
import { Base } from "@/ui/Base";

import type { MyRecordChart } from "../types";
import { averageOver, type Period } from "./periods";
import { SpeechBubble } from "./SpeechBubble";

/** The member's average over a period, and the line it took there. */
export function Average({ date, records }: { date: Period; records: MyRecordChart }) {
  const page = useRef<WebPageHandle>(null);
  // Zero means not loaded yet. It counts rather than flips, so that a reload also runs the effect
  // and the fresh page gets its drawing.
  const [loads, setLoads] = useState(0);
  const { average, count, points } = averageOver(date, records, now());

  // Sizes are converted here, and pixel tells the page how long one design unit is on this screen.
  const message = {
    average,
    data: points,
    width: vw(637),
    height: vw(497),
    pixel: vw(1),
  };
  // Reads the newest message without being a dependency; message itself is a new object on each
  // render and would make the effect run every time.
  const draw = useEffectEvent(() => page.current?.post(message));
  // Compared by value: a new answer with the same figures needs no new drawing.
  const content = JSON.stringify(message);
  useEffect(() => {
    if (loads > 0) draw();
  }, [loads, content]);

  return (
    <View style={classes("w-637")}>
      <View style={classes("flex-row align-flex-end gap-10 align-self-flex-start")}>
        <View
          style={classes("position-absolute left-0 right-0 bottom-8 h-24 bg-blue opacity-0.3")}
        />
        <Base size={80} isBold>
          {average.toFixed(1)}
        </Base>
        <Base size={40} isBold style={classes("mb-10")}>
          AVG
        </Base>
        <Base size={26} isBold style={classes("mb-14")}>
          / {KrCurrency(count)}게임
        </Base>
      </View>
      <SpeechBubble
        color={palette.green}
        tail="right"
        style={classes("align-self-flex-end mt-n20")}
      >
        <Base size={22} isBold color={palette.white} style={classes("px-16 py-6")}>
          Today
        </Base>
      </SpeechBubble>
      {/* The page takes no touch, so that a finger on it scrolls the list. */}
      <View style={{ pointerEvents: "none" }}>
        <WebPage
          ref={page}
          uri={`${config.app.host}/webview/chart`}
          label="평균 그래프"
          onLoad={() => setLoads(loads + 1)}
          style={classes("h-497")}
        />
      </View>
    </View>
  );
}
