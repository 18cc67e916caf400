/** Runs steps one after another, whatever becomes of each. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function enqueue<Result>(step: () => Promise<Result>): Promise<Result> {
    const result = last.then(step, step);
    last = result;
    return result;
  };
}
