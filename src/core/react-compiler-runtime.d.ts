import "react/compiler-runtime";

// React's types leave this out, as only compiled code calls it.
declare module "react/compiler-runtime" {
  export function c(size: number): unknown[];
}
