import type { ComponentType } from "react";

import { useMemberGuard } from "./useMemberGuard";

/** `useMemberGuard` around a whole screen: it is not mounted, and asks for nothing, without a member. */
export function membersOnly<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  return function MembersOnly(props: Props) {
    return useMemberGuard() ? <Screen {...props} /> : null;
  };
}
