/**
 * The browser's back button is the phone's: one spare entry in the page's history is used up by each
 * press, and put back while the app still has somewhere to go.
 */
export function onBack(listener: () => boolean): () => void {
  const spare = () => history.pushState(null, "");

  function press() {
    const dialog = document.querySelector("[role=dialog], dialog[open]");
    if (dialog) {
      const focused = document.activeElement ?? document.body;
      focused.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
      spare();
    } else if (listener()) {
      spare();
    } else {
      history.back();
    }
  }

  spare();
  addEventListener("popstate", press);
  return () => removeEventListener("popstate", press);
}
