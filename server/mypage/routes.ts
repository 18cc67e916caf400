import type { UserLocationData } from "../../src/core/store/types.ts";
import { apiv2 } from "../routes.ts";

/** Where a member lives and bowls; guests ask too. */
apiv2.get("members/locations", { guest: true }, ({ member }): UserLocationData => {
  const { sido, gugun, dong } = member ?? {};
  return { residence: sido ? { sido, gugun: gugun ?? "", dong: dong ?? "" } : {}, center: [] };
});
