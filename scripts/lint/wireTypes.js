import { join } from "node:path";

import ts from "typescript";

import { typeInformation, unionMembers } from "./typeInformation.js";

const root = join(import.meta.dirname, "../..");
const hosts = /^(api|apiv2|lesson|ranking)$/;
const nothing = ts.TypeFlags.Void | ts.TypeFlags.Undefined | ts.TypeFlags.Never;
const isIn = (path) => (declaration) =>
  declaration.getSourceFile().fileName.startsWith(join(root, path));
const isFollowed = (declaration) =>
  ts.isTypeAliasDeclaration(declaration) ||
  ts.isInterfaceDeclaration(declaration) ||
  ts.isVariableDeclaration(declaration);

/**
 * An answer that names the app's type lets the compiler see a field that one side lacks, and so does the
 * schema of a request. Whoever is no part of the app asks with types of their own.
 */
export const wireTypes = {
  meta: {
    type: "problem",
    messages: {
      answer: "Give this answer function a return type: the app's wire type, from src/.",
      request: "Name the type with which the app sends this: `satisfies Fields<…>`, from src/.",
    },
  },
  create(context) {
    const { checker, toTsNode, typeOf, declarationsOf } = typeInformation(context);

    /** Whether a piece of code names one of the app's types, itself or through the server's names. */
    function namesAppType(node, seen = new Set()) {
      if (seen.has(node)) return false;
      seen.add(node);
      if (!ts.isIdentifier(node))
        return !!ts.forEachChild(node, (part) => namesAppType(part, seen));
      const declarations = declarationsOf(node);
      return (
        declarations.some(isIn("src/")) ||
        declarations
          .filter(isFollowed)
          .filter(isIn("server/"))
          .some((each) => namesAppType(each, seen))
      );
    }

    const propertyOf = ({ properties = [] }, name) =>
      properties.find(({ key }) => key?.name === name)?.value;

    return {
      "CallExpression[arguments.length=3]"({ callee, arguments: [, contract, answer] }) {
        const host = callee.object ?? callee;
        if (!hosts.test(host.name ?? "")) return;
        if (!declarationsOf(toTsNode(host)).some(isIn("server/routes.ts"))) return;

        const body = propertyOf(contract, "body");
        if (body && !propertyOf(contract, "withoutKey") && !namesAppType(toTsNode(body)))
          context.report({ node: body, messageId: "request" });

        const [signature] = typeOf(answer).getCallSignatures();
        if (!signature) return;
        const hasBody = unionMembers(checker.getReturnTypeOfSignature(signature)).some(
          (type) => !(type.flags & nothing) && type.symbol?.name !== "Refusal",
        );
        const written = signature.declaration?.type;
        if (hasBody && !(written && namesAppType(written)))
          context.report({ loc: answer.loc.start, messageId: "answer" });
      },
    };
  },
};
