import { one, run } from "../store.ts";

/**
 * Something only an operator changes. A feature names it where it is used:
 *
 *     const forbidden = setting("forbidden-words", ["바보"]);
 */
export function setting<T>(key: string, initial: T) {
  return {
    read(): T {
      const row = one<{ value: string }>`select value from settings where key = ${key}`;
      return row ? (JSON.parse(row.value) as T) : initial;
    },
    write(value: T): void {
      run`insert or replace into settings (key, value) values (${key}, ${JSON.stringify(value)})`;
    },
  };
}
