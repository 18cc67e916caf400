import type { ComponentType } from "react";

import { useLeaveOnFailure } from "./useLeaveOnFailure";

/** For a screen that has nothing to show without a parameter: opened without it, it closes again. */
export function needsParam<Props extends { route: { params?: object } }>(
  name: string,
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  return function WithParam(props: Props) {
    const isMissing = Reflect.get(props.route.params ?? {}, name) === undefined;
    useLeaveOnFailure(isMissing, "잘못된 접근입니다.");
    return isMissing ? null : <Screen {...props} />;
  };
}
