import { navigate } from "../navigation/navigate";
import { flash } from "../utils/flash";

export const SIGN_IN_FIRST = "로그인 후에 이용 가능합니다.";

/** A guest asked for something that needs a member: says so, and leads to the sign-in. */
export function askToSignIn(text = SIGN_IN_FIRST): void {
  flash(text);
  navigate("AuthNavigation");
}
