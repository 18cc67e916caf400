// Only tests use this part of react-dom, whose types are not installed.
declare module "react-dom/static" {
  export function prerender(node: import("react").ReactNode): Promise<unknown>;
}
