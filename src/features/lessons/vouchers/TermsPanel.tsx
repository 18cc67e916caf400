/*
 * Shows a link that opens a sheet with the terms of vouchers. The query belongs to the panel and
 * not to the sheet, so loading and failure do not depend on the sheet being open. Whether it is
 * open is the only state kept here.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { SheetBox } from "@/ui/modals/SheetBox";
import { Touch } from "@/ui/Touch";

import { Panel, Rule } from "../shared/Panel";
import { voucherTermsQuery } from "./queries";
import { useFailureAlert } from "./useFailureAlert";

/**
 * Serves as the text of the link, the label of the modal and the heading of the sheet, so the
 * three agree.
 */
const TITLE = "상품정보제공 고시";

/** The link to the terms of vouchers, and the sheet that shows them. */
export function TermsPanel() {
  // Runs as soon as the panel mounts, so the text has usually begun to load before the link is
  // pressed. Until it arrives `data` is undefined and the sheet opens with an empty body.
  const terms = useQuery(voucherTermsQuery());
  // A failed load is told on the page that holds the panel, even if nobody opens the sheet.
  useFailureAlert(terms);
  const [isOpen, setIsOpen] = useState(false);
  // Shared by the back action, the backdrop and the close button.
  const close = () => setIsOpen(false);

  return (
    <>
      <Touch onPress={() => setIsOpen(true)}>
        <Panel>
          <Base size={26} color={palette.gray200} style={classes("text-underline")}>
            {TITLE}
          </Base>
        </Panel>
      </Touch>
      <ModalLayer
        isVisible={isOpen}
        entrance="slide"
        label={TITLE}
        style={classes("justify-flex-end")}
        onBack={close}
        onBackdropPress={close}
      >
        <SheetBox style={classes("h-900")}>
          <View style={classes("h-100 flex-center")}>
            <Base size={30} isBold>
              {TITLE}
            </Base>
            <Touch style={classes("absolute right-0 h-100 px-30 flex-center")} onPress={close}>
              <Base size={28} color={palette.blue}>
                닫기
              </Base>
            </Touch>
          </View>
          <Rule />
          <ScrollView contentContainerStyle={classes("p-30")}>
            <Base size={26} color={palette.dark100} style={classes("lh-42")}>
              {terms.data}
            </Base>
          </ScrollView>
        </SheetBox>
      </ModalLayer>
    </>
  );
}
