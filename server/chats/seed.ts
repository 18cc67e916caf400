import { people } from "../auth/demo.ts";
import { insert } from "../store.ts";

export const after = ["auth"];

export function seed(): void {
  insert("blocks", { member_id: people.demo, target_id: people.blocked });
}
