interface Step {
  name: string;
  started: number;
  line: string;
}

const running = new Set<Step>();
const isTerminal = process.stdout.isTTY;
const columns = isTerminal ? process.stdout.columns : 160;

const seconds = ({ started }: Step) => `${Math.round((Date.now() - started) / 1000)} s`;

/** A terminal gets one moving line; a log gets a new line now and then. */
function showRunning() {
  const steps = [...running].map((step) =>
    [step.name, seconds(step), running.size === 1 ? step.line : ""].join(" ").trim(),
  );
  if (!steps.length) return;
  const text = `… ${steps.join(", ")}`.slice(0, columns - 1);
  if (isTerminal) process.stdout.write(`\r\x1b[K${text}`);
  else console.log(text);
}

setInterval(showRunning, isTerminal ? 200 : 15_000).unref();

/** Shows that a long work moves, and how long it took. */
export async function track<Result>(
  name: string,
  work: (onLine: (line: string) => void) => Promise<Result>,
): Promise<{ result: Result; time: string }> {
  const step: Step = { name, started: Date.now(), line: "" };
  running.add(step);
  try {
    return { result: await work((line) => (step.line = line)), time: seconds(step) };
  } finally {
    running.delete(step);
    if (isTerminal) process.stdout.write("\r\x1b[K");
  }
}
