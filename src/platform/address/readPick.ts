/** The address in a message of a postcode page; its other messages have none. */
export function readPick(message: unknown): string | undefined {
  const isPick = typeof message === "object" && message !== null && "address" in message;
  return isPick && typeof message.address === "string" ? message.address : undefined;
}
