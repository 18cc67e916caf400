/**
 * Stops a key's keydown and its keyup from reaching other handlers: the drawer would close on the
 * keyup of Escape.
 */
export function consumeKey(event: KeyboardEvent): void {
  event.preventDefault();
  event.stopPropagation();
  if (!event.isTrusted) return;

  const onRelease = (release: KeyboardEvent) => {
    if (release.key !== event.key) return;
    release.stopPropagation();
    document.removeEventListener("keyup", onRelease, true);
  };
  document.addEventListener("keyup", onRelease, true);
}

const choices = "[role=checkbox], [role=radio], [role=switch], [role=tab]";

// The space bar activates these roles too; react-native-web handles it only for buttons.
document.addEventListener("keydown", (event) => {
  const { key, repeat, target } = event;
  if (key !== " " || !(target instanceof HTMLElement) || !target.matches(choices)) return;
  event.preventDefault();
  if (!repeat) target.click();
});
