/** Whether the installed version is older than the required one; both "major.minor.patch". */
export function isOlder(installed: string, required: string): boolean {
  const has = installed.split(".").map(Number);
  const needs = required.split(".").map(Number);
  if (needs.length !== 3 || needs.some(Number.isNaN)) return false;
  const difference = needs.map((number, place) => number - (has[place] ?? 0)).find((d) => d !== 0);
  return difference !== undefined && difference > 0;
}
