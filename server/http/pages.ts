import { readFileSync } from "node:fs";
import type { ServerResponse } from "node:http";

const styles = readFileSync(new URL("./page.css", import.meta.url), "utf8");

/**
 * A page that the app embeds, or that a browser opens: its HTML file with the looks that all of them
 * share. Its script finds as `data` what it needs to know, and reaches the app with `tell(message)`.
 */
export function sendPage(response: ServerResponse, file: URL, data: unknown = {}): void {
  const known = JSON.stringify(data).replaceAll("<", "\\u003c");
  const head = `
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <style>${styles}</style>
    <script>
      const data = ${known};
      function tell(message) {
        const text = JSON.stringify(message);
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
        else parent.postMessage(text, location.origin);
      }
    </script>`;
  response.setHeader("content-type", "text/html; charset=utf-8");
  response.setHeader("cache-control", "no-store");
  response.end(readFileSync(file, "utf8").replace("<head>", () => `<head>${head}`));
}
