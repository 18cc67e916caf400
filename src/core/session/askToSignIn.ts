import { navigate } from "../navigation/navigate";
import { flash } from "../utils/flash";

export const SIGN_IN_FIRST = "로그인 후에 이용 가능합니다.";

/** A guest asked for something that needs a member: says so (`null`: not), and leads to the sign-in. */
export function askToSignIn(text: string | null = SIGN_IN_FIRST): void {
  if (text !== null) flash(text);
  navigate("AuthNavigation");
}
