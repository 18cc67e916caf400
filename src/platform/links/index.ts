/*
 * Gives a browser page the links that a phone's system would deliver. The page's own address
 * supplies the start link, and later ones reach the subscribers through `emitLink`, sent by a
 * journey or by `open` for the app's own schemes. Other addresses leave through an anchor, or are
 * refused.
 */
import { config } from "@/core/config";

import { offerToJourneys, record, scripted } from "../journey";
import { linkOfAddress, wayToOpen } from "./address";
import type { Links } from "./types";

const ownSchemes = ["tovrin", `kakao${config.services.kakao.nativeKey}`];
/**
 * Read once at load, so `initial` keeps its answer when navigation changes the page's address
 * later.
 */
const startLink = linkOfAddress(location.href, config.links.webHost);
const listeners = new Set<(url: string) => void>();

function emitLink(url: string) {
  // Goes through a copy, so a listener may subscribe or unsubscribe others during the loop without
  // changing who gets this link.
  for (const listener of [...listeners]) listener(url);
}

/** Through an anchor, as a pop-up blocker lets it pass and the new page can't reach this one. */
function follow(url: string, target: string) {
  const anchor = document.createElement("a");
  Object.assign(anchor, { href: url, target, rel: "noopener noreferrer" });
  anchor.click();
}

export const links: Links = {
  initial: async () => startLink,

  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  async open(url) {
    record("links", "open", { url });
    const way = wayToOpen(url, ownSchemes);
    // Delivered in a later task, so `open` has returned before any listener runs.
    if (way === "app") setTimeout(emitLink, 0, url);
    if (way === "app" || way === "none") return way === "app";

    const script = scripted("links");
    // A scripted answer replaces the opening: no tab appears during the journey.
    if (script) return script.canOpen;
    follow(url, way === "tab" ? "_blank" : "_self");
    return true;
  },

  /** A page can't open the browser's settings. */
  async openSettings() {
    record("links", "openSettings");
  },

  async openStore() {
    record("links", "openStore");
    return config.stores.android !== "" && links.open(config.stores.android);
  },
};

offerToJourneys({ openLink: emitLink });
