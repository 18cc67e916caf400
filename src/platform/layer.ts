import { consumeKey } from "./keys";

const sharedStyles = `
.platform-layer { box-sizing: border-box; padding: 0; border: 0; outline: none; color: #000;
  overscroll-behavior: contain; user-select: none; -webkit-tap-highlight-color: transparent;
  font: 15px/1.4 -apple-system, Roboto, "Noto Sans KR", "Noto Sans CJK KR", sans-serif; }
.platform-layer.full { position: fixed; inset: 0; width: 100%; height: 100%; max-width: none;
  max-height: none; display: flex; flex-direction: column; }
.platform-layer button { border: 0; background: none; color: inherit; font: inherit; cursor: pointer; }
.platform-layer button:focus-visible { outline: 2px solid #007aff; outline-offset: -4px;
  border-radius: 14px; }
`;

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className = "",
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...content);
  return made;
}

export function button(text: string, className: string, onPress: () => void): HTMLButtonElement {
  const made = element("button", className, text);
  made.type = "button";
  made.addEventListener("click", onPress);
  return made;
}

/**
 * A dialog in place of system or third-party UI. The browser's top layer keeps it above
 * everything, also above the app's own dialogs. It goes with `close()`.
 */
export function openLayer(options: {
  className: string;
  label: string;
  role?: string;
  styles: string;
  /** The back button, Escape, and a tap beside it. */
  onBack?: () => void;
  content: Node[];
}): HTMLDialogElement {
  const layer = element("dialog", `platform-layer ${options.className}`);
  layer.setAttribute("aria-label", options.label);
  if (options.role) layer.setAttribute("role", options.role);
  layer.append(element("style", "", sharedStyles + options.styles), ...options.content);

  // The app must not see the keys meant for this layer, and only `onBack` may close it.
  layer.addEventListener("keydown", (event) => {
    event.stopPropagation();
    if (event.key !== "Escape") return;
    consumeKey(event);
    if (!event.repeat) options.onBack?.();
  });
  layer.addEventListener("cancel", (event) => event.preventDefault());
  layer.addEventListener("click", (event) => {
    if (event.target === layer) options.onBack?.();
  });
  layer.addEventListener("close", () => layer.remove());

  document.body.append(layer);
  layer.showModal();
  return layer;
}
