import { returnTo } from "@/core/navigation/navigate";

/** Closes the sign-in screens: back to the tabs beneath them, or to new ones in their place. */
export function toMain(): void {
  returnTo(["Main", "Home"]);
}
