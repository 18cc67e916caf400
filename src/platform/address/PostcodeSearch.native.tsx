import { WebView } from "react-native-webview";

import { config } from "@/core/config";

import { readMessage } from "../webpage/types";
import { readPick } from "./readPick";
import { StandInPostcodeSearch } from "./StandInPostcodeSearch";
import type { PostcodeSearchProps } from "./types";

/** The service has no page to open, only a script that draws its search into a page of ours. */
const pageWith = (script: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1" />
<body style="margin: 0">
  <div id="search" style="height: 100vh"></div>
  <script src="${encodeURI(script)}"></script>
  <script>
    new daum.Postcode({
      width: "100%",
      height: "100%",
      oncomplete: (pick) => ReactNativeWebView.postMessage(JSON.stringify(pick)),
    }).embed(document.getElementById("search"));
  </script>
</body>`;

/** Lets the user find an address: at the postcode service when it is set, else at the stand-in. */
export function PostcodeSearch({ onPick }: PostcodeSearchProps) {
  const { script } = config.services.postcode;
  if (script === "") return <StandInPostcodeSearch onPick={onPick} />;

  // The service's frame reports only to a page that has an origin.
  const { origin } = new URL(script);
  return (
    <WebView
      aria-label="주소 검색"
      source={{ html: pageWith(script), baseUrl: `${origin}/` }}
      onMessage={({ nativeEvent: { url, data } }) => {
        const isFromPage = url === origin || url.startsWith(`${origin}/`);
        const address = isFromPage ? readPick(readMessage(data)) : undefined;
        if (address) onPick(address);
      }}
    />
  );
}
