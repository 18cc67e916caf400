import type { App } from "./app.ts";

/**
 * The server does what the next write to a path that begins so asks, but its answer is lost. If the line
 * `staysDead`, nothing else gets through either, until `reconnect`.
 */
export async function breakLineAfter(app: App, path: string, staysDead = true): Promise<void> {
  let hasBroken = false;
  await app.page.route(/\/(api|apiv2|lesson)\//, async (route) => {
    const request = route.request();
    if (hasBroken) return staysDead ? route.abort() : route.fallback();
    const isWrite = request.method() !== "GET";
    if (!isWrite || !new URL(request.url()).pathname.startsWith(`/${path}`))
      return route.fallback();
    hasBroken = true;
    await route.fetch();
    await route.abort();
  });
}
