/*
 * Lays out a question inside an `AcceptModal`: an icon in the corner, a two-line title with a
 * highlighted second line, a name, and whatever the caller nests below. It keeps no state;
 * opening, accepting and disabling pass straight through to the modal.
 */
import type { ReactNode, Ref } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

interface ChatQuestionProps {
  /**
   * Handed on to the `AcceptModal`, so a caller shows, hides or switches this dialog through it.
   */
  ref?: Ref<SwitchingModalHandle>;
  /** Two lines; the second is highlighted. */
  title: [string, string];
  name: string;
  accept: () => void;
  disabled?: boolean;
  children?: ReactNode;
}

/** The layout of the questions about one-to-one chats: a title, a name and two buttons. */
export function ChatQuestion({ ref, title, name, accept, disabled, children }: ChatQuestionProps) {
  // The pink bar comes before the second title line because later siblings are painted on top;
  // swapped, it would cover the letters. It is positioned absolutely, so it takes its width from
  // the text's box.
  return (
    <AcceptModal
      ref={ref}
      avoidKeyboard
      bodyStyles={classes("rounded-20")}
      theme={palette.red}
      cancelTheme={palette.black}
      cancelTextColor={palette.white}
      accept={accept}
      disabled={disabled}
      label={title.join(" ")}
    >
      <View style={classes("px-40 pt-50 pb-50")}>
        <View style={classes("position-absolute top-36 right-36")}>
          <DefaultIcon type="chat" size={vw(72)} fill={palette.pink100} />
        </View>
        <Base size={40} isBold>
          {title[0]}
        </Base>
        <View style={classes("align-self-flex-start mt-4")}>
          <View style={classes("position-absolute left-0 right-0 bottom-2 h-18 bg-pink50")} />
          <Base size={40} isBold>
            {title[1]}
          </Base>
        </View>
        <Base
          size={26}
          isBold
          color={palette.blue}
          numberOfLines={1}
          wordBreak
          style={classes("mt-30")}
        >
          {name}
        </Base>
        {children}
      </View>
    </AcceptModal>
  );
}
