import { useEffect, useEffectEvent, useId, useRef, type CSSProperties } from "react";
import { createPortal } from "react-dom";

import { enterWindow } from "./openWindows";
import type { ModalWindowProps } from "./types";

const cover: CSSProperties = {
  position: "fixed",
  inset: 0,
  zIndex: 1000,
  display: "flex",
  outline: "none",
};

/** The layer above the app that a dialog is drawn in. The last one opened lies on top. */
export function ModalWindow({
  isActive,
  onBack,
  avoidKeyboard,
  label,
  children,
}: ModalWindowProps) {
  const element = useRef<HTMLDivElement>(null);
  const id = useId();
  const back = useEffectEvent(() => {
    if (isActive) onBack();
  });

  useEffect(() => {
    if (element.current) return enterWindow(element.current, () => back());
  }, []);

  // A phone's browser lays the keyboard over the page and tells only the visual viewport.
  useEffect(() => {
    const viewport = avoidKeyboard ? window.visualViewport : null;
    const follow = () => {
      if (!viewport || !element.current) return;
      element.current.style.bottom = `${Math.max(0, window.innerHeight - viewport.height - viewport.offsetTop)}px`;
    };
    viewport?.addEventListener("resize", follow);
    viewport?.addEventListener("scroll", follow);
    follow();
    return () => {
      viewport?.removeEventListener("resize", follow);
      viewport?.removeEventListener("scroll", follow);
    };
  }, [avoidKeyboard]);

  return createPortal(
    <div
      ref={element}
      id={id}
      role="dialog"
      aria-modal
      aria-label={label}
      aria-labelledby={label ? undefined : id}
      tabIndex={-1}
      style={cover}
    >
      <div inert={!isActive} style={{ display: "contents" }}>
        {children}
      </div>
    </div>,
    document.body,
  );
}
