/*
 * Turns message text into elements: ordinary text in the sender's colours, with links made
 * pressable, and system notices in white, with the invited name picked out when the text has the
 * invitation's form.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { splitLinks } from "@/ui/content/linkText";

import type { ChatNotify } from "../types";

/**
 * Group 1 is the name inside the span and group 2 the text after the space, which may run over
 * several lines because the class matches line breaks too. There is no global flag, so repeated
 * `test` calls do not remember a position.
 */
const INVITE_PATTERN = /^<span class="text-primary">(.*)<\/span> ([\s\S]*)$/;

/** Draws the text of a message. */
export const MessageParser = {
  INVITE_PATTERN,

  parse(text: string, is_me: "T" | "F", notify?: ChatNotify) {
    if (notify) return MessageParser.system(text);
    const color = is_me === "T" ? palette.white : palette.black;
    const style = [classes("lh-36"), { color }];
    if (splitLinks(text).some(({ address }) => address)) {
      // On the user's blue bubble a blue link would vanish, so links there stay white and the
      // underline alone marks them.
      const linkColor = is_me === "T" ? palette.white : palette.blue;
      const linkStyle = [classes("text-underline lh-36"), { color: linkColor }];
      return <BrowserLinker value={text} isBold style={style} linkStyle={linkStyle} />;
    }
    return (
      <Base isBold selectable style={style}>
        {text}
      </Base>
    );
  },

  system(text: string) {
    // Without a match `exec` gives null, and the empty array leaves both parts undefined, which
    // selects the plain notice. With a match, a rest of "A<br>B" is drawn after the name on two
    // lines.
    const [, name, rest] = INVITE_PATTERN.exec(text) ?? [];
    if (name === undefined || rest === undefined) {
      return (
        <Base size={20} color={palette.white} style={classes("text-center")}>
          {text}
        </Base>
      );
    }
    return (
      <Base isBold color={palette.white} style={classes("text-center lh-36")}>
        <Base isBold color={palette.blue}>
          {name}
        </Base>
        {` ${rest.replaceAll("<br>", "\n")}`}
      </Base>
    );
  },
};
