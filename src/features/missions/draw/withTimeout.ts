export const AD_LOAD_TIMEOUT = "AD_LOAD_TIMEOUT";

/** Settles as `call` does; when `limit` ms pass first, runs `onTimeout` and rejects. */
export function withTimeout<Result>(
  call: Promise<Result>,
  limit: number,
  onTimeout: () => void,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      onTimeout();
      reject(new Error(AD_LOAD_TIMEOUT));
    }, limit);
    void call.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
