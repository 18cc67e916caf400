/** "김하늘" becomes "김*늘", "이준" becomes "이*". */
export function maskedName(name: string): string {
  const [first = "", ...rest] = Array.from(name);
  const last = rest.length > 1 ? rest.pop() : "";
  return `${first}${"*".repeat(rest.length)}${last}`;
}

/** Only the last four digits: "(5678)". It stands directly behind a winner's name. */
export const maskedPhone = (phone: string): string => phone && `(${phone.slice(-4)})`;
