import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";

import ts from "typescript";

import { typeInformation, unionMembers } from "./typeInformation.js";

const src = join(import.meta.dirname, "../../src");
const reactNative = {
  Dimensions: { get: () => ({ width: 720, height: 1280 }), addEventListener() {} },
  Platform: { OS: "web" },
};

/** Runs a module of the app without its packages, so that the rule asks the real `classes`. */
function loadAppModule(path) {
  // CommonJS output turns imports into calls of the `require` below, which can then choose what
  // each one gets.
  const { outputText } = ts.transpileModule(readFileSync(`${path}.ts`, "utf8"), {
    compilerOptions: { module: ts.ModuleKind.CommonJS, target: ts.ScriptTarget.ES2022 },
  });
  const require = (name) => {
    if (name.startsWith(".")) return loadAppModule(join(dirname(path), name));
    if (name.startsWith("@/")) return loadAppModule(join(src, name.slice(2)));
    // Other packages are empty objects, so a module that calls one of their functions while
    // loading would throw here.
    return name === "react-native" ? reactNative : {};
  };
  const exports = {};
  new Function("require", "exports", outputText)(require, exports);
  return exports;
}

const { classes } = loadAppModule(join(src, "core/styles"));

/** Stands for text that is only known at run time; a token that holds it is not judged. */
const UNKNOWN = "\0";

/** Refuses tokens in `classes("…")` that style nothing. */
export const knownClasses = {
  meta: {
    type: "problem",
    messages: { unknown: '"{{token}}" styles nothing: see the tokens in src/core/styles.ts.' },
  },
  create(context) {
    const { typeOf } = typeInformation(context);

    function possibleTexts(node) {
      if (node.type === "ConditionalExpression")
        return [node.consequent, node.alternate].flatMap(possibleTexts);
      if (node.type === "LogicalExpression" && node.operator === "&&")
        return ["", ...possibleTexts(node.right)];
      if (node.type === "TemplateLiteral") {
        // Combines each text so far with each text of the next expression: `ww-${size} ${on ?
        // "flex" : "row"}` gives "ww-1 flex" and "ww-1 row".
        return node.expressions.reduce(
          (starts, expression, index) => {
            const after = node.quasis[index + 1].value.cooked;
            const ends = possibleTexts(expression).map((text) => text + after);
            return starts.flatMap((start) => ends.map((end) => start + end));
          },
          [node.quasis[0].value.cooked],
        );
      }
      return unionMembers(typeOf(node)).map((type) => {
        if (type.isStringLiteral() || type.isNumberLiteral()) return String(type.value);
        // A number stands in as 1, so that the token around it can still be judged.
        return type.flags & ts.TypeFlags.Number ? "1" : UNKNOWN;
      });
    }

    return {
      "CallExpression[callee.name='classes'] > .arguments"(node) {
        // The set reports a token once per argument, even if several texts contain it.
        const tokens = new Set(possibleTexts(node).flatMap((text) => text.split(/\s+/)));
        for (const token of tokens) {
          if (token && !token.includes(UNKNOWN) && Object.keys(classes(token)).length === 0)
            context.report({ node, messageId: "unknown", data: { token } });
        }
      },
    };
  },
};
