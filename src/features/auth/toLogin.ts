import { returnTo } from "@/core/navigation/navigate";

/** From the sign-up or the recovery to the sign-in. A sign-up that was begun closes, though it is a form. */
export function toLogin(): void {
  returnTo(["AuthNavigation", "Login"]);
}
