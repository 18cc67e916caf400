/*
 * Shows an alert in the browser as a layer with a title, a message and buttons. Each call is
 * recorded in the journey, then the layer is built, and the alert watcher hears of its opening and
 * closing. Buttons close the layer themselves before running their own handlers.
 */
import { record } from "../journey";
import { button, element, openLayer } from "../layer";
import { alertOpened } from "./opened";
import type { AlertButton, AlertOptions } from "./types";

/**
 * The `:empty` rules serve alerts that lack a text: an empty title takes no space, and the message
 * then grows to the title's 17px.
 */
const styles = `
.system-alert { width: 270px; border-radius: 14px; overflow: hidden; background: #fff;
  text-align: center; word-break: keep-all; font-size: 13px; animation: system-alert 0.2s ease-out; }
.system-alert::backdrop { background: rgba(0, 0, 0, 0.4); }
.system-alert section { padding: 20px 16px; white-space: pre-line; }
.system-alert h2 { margin: 0 0 4px; font-size: 17px; font-weight: 600; line-height: 1.3; }
.system-alert p { margin: 0; }
.system-alert h2:empty, .system-alert p:empty { display: none; }
.system-alert h2:empty + p { font-size: 17px; }
.system-alert nav { display: flex; }
.system-alert nav.column { flex-direction: column; }
.system-alert nav button { flex: 1 1 0; min-height: 44px; padding: 10px 8px; font-size: 17px;
  border-top: 0.5px solid #c6c6c8; color: #007aff; }
.system-alert nav:not(.column) button + button { border-left: 0.5px solid #c6c6c8; }
.system-alert nav button:active { background: #e9e9eb; }
.system-alert nav .cancel { font-weight: 600; }
.system-alert nav .destructive { color: #ff3b30; }
@keyframes system-alert { from { opacity: 0; transform: scale(1.1); } }
@media (prefers-reduced-motion: reduce) { .system-alert { animation: none; } }
`;

/** Looks like a phone's alert. */
export function alert({
  title,
  message = "",
  buttons = [],
  cancelable = false,
}: AlertOptions): void {
  record("alert", "alert", { title, message, buttons: buttons.map(({ text }) => text) });

  // The fallback button has no handler, so it only closes the alert.
  const shown: AlertButton[] = buttons.length ? buttons : [{ text: "확인" }];
  const row = shown.map(({ text, style = "", onPress }) =>
    button(text, style, () => {
      // Closing comes first, so a handler that opens another alert doesn't do so while this one is
      // still up. `layer` is declared below but is set before a button can be pressed.
      layer.close();
      onPress?.();
    }),
  );
  // One or two buttons share a row; from three on they are stacked.
  const layer = openLayer({
    className: "system-alert",
    role: "alertdialog",
    label: title || message,
    styles,
    // Unless the alert is cancelable, going back does nothing and a button has to be pressed.
    onBack: () => cancelable && layer.close(),
    content: [
      element("section", "", element("h2", "", title), element("p", "", message)),
      element("nav", shown.length > 2 ? "column" : "", ...row),
    ],
  });
  // `alertOpened()` runs right away and announces the opening; the function it returns waits for
  // the close event, which covers buttons and going back alike.
  layer.addEventListener("close", alertOpened());
}
