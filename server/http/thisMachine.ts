import type { IncomingMessage, ServerResponse } from "node:http";

import { forbid } from "../refusal.ts";

const loopbackAddress = /^(::1|(::ffff:)?127(\.\d+){3})$/;
const loopbackHost = /^(([\w-]+\.)*localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/;

/**
 * Keeps a page for whoever runs the server. The host name counts too, as tunnels and rebound DNS names
 * also arrive from this machine; and other sites open in its browser get no CORS permission.
 */
export function requireThisMachine(request: IncomingMessage, response: ServerResponse): void {
  response.removeHeader("access-control-allow-origin");
  const isLocal =
    loopbackAddress.test(request.socket.remoteAddress ?? "") &&
    loopbackHost.test(request.headers.host ?? "");
  if (!isLocal) forbid("서버를 실행한 컴퓨터에서만 열 수 있습니다.");
}
