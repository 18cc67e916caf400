/*
 * Reports built-in members that Hermes lacks. The property's name is the cheap first test; then
 * the type checker finds its declarations, and one in a `lib.` file whose owner fits the name's
 * pattern is refused. So `[1].toSorted()` is reported, but a `toSorted` that the project declares
 * itself is not.
 */
import { basename } from "node:path";

import { typeInformation } from "./typeInformation.js";

/** Members of built-in types that browsers have and the phones' engine lacks. */
const missing = {
  toSorted: /Array$/,
  groupBy: /^(Object|Map)Constructor$/,
  fromAsync: /^ArrayConstructor$/,
  from: /^IteratorConstructor$/,
  Segmenter: /^Intl$/,
  RelativeTimeFormat: /^Intl$/,
  ListFormat: /^Intl$/,
  PluralRules: /^Intl$/,
  DisplayNames: /^Intl$/,
  ...Object.fromEntries(
    "map filter take drop flatMap reduce toArray forEach some every find"
      .split(" ")
      .map((helper) => [helper, /^IteratorObject$/]),
  ),
};

/** The name of the interface or namespace that a declaration stands in. */
function ownerOf(declaration) {
  // From `Intl.Segmenter`'s variable the climb passes its nameless list, statement and block to
  // reach `Intl`.
  let owner = declaration.parent;
  while (owner && !owner.name) owner = owner.parent;
  return owner?.name.text ?? "";
}

export const hermesBuiltIns = {
  meta: {
    type: "problem",
    messages: { missing: "Hermes has no {{owner}}.{{name}}: this throws on every phone." },
  },
  create(context) {
    const { toTsNode, declarationsOf } = typeInformation(context);
    return {
      "MemberExpression[computed=false]"({ property }) {
        const { name } = property;
        // A plain lookup would also find inherited names such as `toString`, which have no pattern
        // to test.
        if (!Object.hasOwn(missing, name)) return;
        const owner = declarationsOf(toTsNode(property))
          .filter((declaration) =>
            basename(declaration.getSourceFile().fileName).startsWith("lib."),
          )
          .map(ownerOf)
          .find((each) => missing[name].test(each));
        if (owner) context.report({ node: property, messageId: "missing", data: { owner, name } });
      },
    };
  },
};
