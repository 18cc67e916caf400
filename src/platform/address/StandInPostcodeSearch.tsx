/*
 * Shows the local server's postcode page and hands the address from its messages to `onPick`.
 */
import { config } from "@/core/config";
import { classes } from "@/core/styles";

import { WebPage } from "../webpage/WebPage";
import { readPick } from "./readPick";
import type { PostcodeSearchProps } from "./types";

/** The local server's page in place of the postcode service's. */
export function StandInPostcodeSearch({ onPick }: PostcodeSearchProps) {
  return (
    <WebPage
      uri={`${config.app.host}/postcode`}
      label="주소 검색"
      style={classes("flex")}
      onMessage={(message) => {
        const address = readPick(message);
        // `readPick` gives undefined for messages without an address, and an empty address is
        // dropped here too.
        if (address) onPick(address);
      }}
    />
  );
}
