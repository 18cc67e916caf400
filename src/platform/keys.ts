/**
 * One press does one thing: nothing else hears of this key, nor of its release, for which a drawer
 * waits to close itself.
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

// The space bar ticks and chooses, as on any page; the library knows it for buttons only.
document.addEventListener("keydown", (event) => {
  const { key, repeat, target } = event;
  if (key !== " " || !(target instanceof HTMLElement) || !target.matches(choices)) return;
  event.preventDefault();
  if (!repeat) target.click();
});
