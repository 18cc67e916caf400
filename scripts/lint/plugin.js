import { compiledComponents } from "./compiledComponents.js";
import { hermesBuiltIns } from "./hermesBuiltIns.js";
import { knownClasses } from "./knownClasses.js";
import { navigateOnly } from "./navigateOnly.js";
import { noImportCycle } from "./noImportCycle.js";
import { wireTypes } from "./wireTypes.js";

/** The project's own lint rules; eslint.config.js says where each one holds. */
export const tovrin = {
  rules: {
    "compiled-components": compiledComponents,
    "hermes-built-ins": hermesBuiltIns,
    "known-classes": knownClasses,
    "navigate-only": navigateOnly,
    "no-import-cycle": noImportCycle,
    "wire-types": wireTypes,
  },
};
