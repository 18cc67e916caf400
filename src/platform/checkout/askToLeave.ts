import { alert } from "../alert";

/** What back does while a checkout is open. */
export function askToLeave(leave: () => void): void {
  alert({
    title: "",
    message: "결제를 중단하시겠습니까?",
    buttons: [
      { text: "아니오", style: "cancel" },
      { text: "예", onPress: leave },
    ],
    cancelable: true,
  });
}
