/** The errors and warnings of the console: screens catch what is thrown, but React reports it there. */
export const faults = new Set<string>();

const harmless = /not wrapped in act|not configured to support act|InteractionManager/;

const isError = (word: unknown): word is Error =>
  typeof word === "object" && word !== null && "stack" in word;

console.error = console.warn = (...words: unknown[]) => {
  const text = words.find(isError)?.stack?.replace(/^[^]*Details:\s*/, "") ?? words.join(" ");
  if (!harmless.test(text)) faults.add(text.split("\n").slice(0, 4).join("\n").slice(0, 600));
};
