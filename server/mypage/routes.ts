import { apiv2 } from "../routes.ts";

/** Where a member lives and bowls; guests ask too. */
apiv2.get("members/locations", { guest: true }, ({ member }) => {
  const { sido, gugun, dong } = member ?? {};
  return { residence: sido ? { sido, gugun, dong } : {}, center: [] };
});
