/*
 * Picks one of two renderers by what `isHTML` says of the terms, and leaves the effect of agreeing
 * to the caller's `onAgree`.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { isHTML } from "@/core/utils/format";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { Html } from "@/ui/content/Html";
import { FloatingFooterScrollArea } from "@/ui/lists/FloatingFooterScrollArea";
import { PillButton } from "@/ui/modals/PillButton";

/** Terms in HTML or plain text, under a floating button to agree to them. */
export function TermsPage({ terms, onAgree }: { terms: string; onAgree: () => void }) {
  // The bottom padding of 180 lets the last lines scroll clear of the button, which floats 60
  // above the edge. The HTML is 660 wide because the padding takes 30 on either side.
  return (
    <View style={classes("flex bg-sky100")}>
      <FloatingFooterScrollArea
        contentContainerStyle={classes("px-30 pt-20 pb-180")}
        FloatingComponent={<PillButton text="동의하기" look="w-280 bg-red" onPress={onAgree} />}
        FloatingComponentStyle={classes("bottom-60 align-center")}
      >
        {isHTML(terms) ? (
          <Html source={{ html: terms }} contentWidth={vw(660)} />
        ) : (
          <BrowserLinker value={terms} fontSize={26} style={classes("lh-40")} />
        )}
      </FloatingFooterScrollArea>
    </View>
  );
}
