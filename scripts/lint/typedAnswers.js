/*
 * Reports a route whose answer function can return a body but has no written return type that
 * leads to a type in src/. The visitor first makes sure that a three-argument call goes to a host
 * declared in server/routes.ts, then asks the type checker what the answer returns. Only if that
 * holds more than nothing or a Refusal does it search the written type, following the server's
 * aliases and interfaces.
 */
import { join } from "node:path";

import ts from "typescript";

import { typeInformation, unionMembers } from "./typeInformation.js";

const root = join(import.meta.dirname, "../..");
const hosts = /^(api|apiv2|lesson|ranking)$/;
const nothing = ts.TypeFlags.Void | ts.TypeFlags.Undefined | ts.TypeFlags.Never;
const isIn = (path) => (declaration) =>
  declaration.getSourceFile().fileName.startsWith(join(root, path));

/** An answer that names the app's type lets the compiler see a field that one side lacks. */
export const typedAnswers = {
  meta: {
    type: "problem",
    messages: {
      untyped: "Give this answer function a return type: the app's wire type, from src/.",
    },
  },
  create(context) {
    const { checker, toTsNode, typeOf, declarationsOf } = typeInformation(context);

    /** Whether a written type names one of the app's, itself or through the server's aliases. */
    function namesAppType(node, seen = new Set()) {
      // Types can refer to themselves or to each other in a circle; a node met before counts as no
      // match, or the recursion would not end.
      if (seen.has(node)) return false;
      seen.add(node);
      if (!ts.isIdentifier(node)) return ts.forEachChild(node, (part) => namesAppType(part, seen));
      const declarations = declarationsOf(node);
      return (
        declarations.some(isIn("src/")) ||
        declarations
          .filter((each) => ts.isTypeAliasDeclaration(each) || ts.isInterfaceDeclaration(each))
          .filter(isIn("server/"))
          .some((each) => namesAppType(each, seen))
      );
    }

    return {
      "CallExpression[arguments.length=3]"({ callee, arguments: [, , answer] }) {
        // In api.get(…) the host is the callee's object, in a plain api(…) the callee itself.
        const host = callee.object ?? callee;
        if (!hosts.test(host.name ?? "")) return;
        if (!declarationsOf(toTsNode(host)).some(isIn("server/routes.ts"))) return;

        const [signature] = typeOf(answer).getCallSignatures();
        if (!signature) return;
        // Judged part by part: a union of a record and undefined has a body, one of undefined and
        // Refusal has none.
        const hasBody = unionMembers(checker.getReturnTypeOfSignature(signature)).some(
          (type) => !(type.flags & nothing) && type.symbol?.name !== "Refusal",
        );
        const written = signature.declaration?.type;
        if (hasBody && !(written && namesAppType(written)))
          context.report({ loc: answer.loc.start, messageId: "untyped" });
      },
    };
  },
};
