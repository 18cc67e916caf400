import type { NativeScrollEvent } from "react-native";

/** The part of a scroll event that says where the view stands; in points. */
export interface ScrollReport {
  nativeEvent: {
    contentOffset: Pick<NativeScrollEvent["contentOffset"], "y">;
    layoutMeasurement: Pick<NativeScrollEvent["layoutMeasurement"], "height">;
    contentSize: Pick<NativeScrollEvent["contentSize"], "height">;
  };
}

/** How far the content goes on below what is visible. */
function distanceToEnd({
  nativeEvent: { contentOffset, layoutMeasurement, contentSize },
}: ScrollReport) {
  return contentSize.height - layoutMeasurement.height - contentOffset.y;
}

/** True at the start, whatever its name says; a finger's tremble does not count. */
export function isNotTop({ nativeEvent }: ScrollReport): boolean {
  return nativeEvent.contentOffset.y < 20;
}

export function isCloseBottom(event: ScrollReport): boolean {
  return distanceToEnd(event) <= 20;
}

/** Close enough to the end for the next page to be asked for. */
export function isCloseToBottom(event: ScrollReport): boolean {
  return distanceToEnd(event) <= 150;
}
