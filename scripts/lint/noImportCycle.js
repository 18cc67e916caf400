/*
 * Reports an import or re-export that leads back to its own file. The compiler resolves each one
 * to a source file, and a search from there follows further imports until it meets the file being
 * linted. Import lists are read on demand and shared by the files of one program, so later
 * searches reuse them.
 */
import { relative } from "node:path";

import ts from "typescript";

import { typeInformation } from "./typeInformation.js";

/** By compiled program and file: the graph is read once, from files that are parsed already. */
const graphs = new WeakMap();

function isTypeOnly(statement) {
  const clause = statement.importClause;
  if (statement.isTypeOnly || clause?.isTypeOnly) return true;
  // A default import loads its file whatever its named neighbours are, and `import "./egg"` has no
  // names at all, so both count as loading.
  const names = clause?.name ? undefined : clause?.namedBindings?.elements;
  return names?.length > 0 && names.every((name) => name.isTypeOnly);
}

/** Refuses files that load each other. Imports of types and `import()` load nothing at the start. */
export const noImportCycle = {
  meta: { type: "problem", messages: { cycle: "Import cycle: {{files}}" } },
  create(context) {
    const { program, checker, toTsNode } = typeInformation(context);
    if (!graphs.has(program)) graphs.set(program, new Map());
    const graph = graphs.get(program);

    function importedFile(statement) {
      if (!statement.moduleSpecifier || isTypeOnly(statement)) return undefined;
      const file = checker.getSymbolAtLocation(statement.moduleSpecifier)?.valueDeclaration;
      // Packages and unresolved imports end the search here.
      const isOurs = file && ts.isSourceFile(file) && !file.fileName.includes("/node_modules/");
      return isOurs ? file : undefined;
    }

    function importsOf(file) {
      if (!graph.has(file)) graph.set(file, file.statements.map(importedFile).filter(Boolean));
      return graph.get(file);
    }

    /** The shortest chain of imports from one file to another. */
    function chainBetween(from, to) {
      const chains = new Map([[from, [from]]]);
      // A Map's loop also visits entries added during it, nearest files first, so the first chain
      // to arrive is the shortest. If hen imports egg, egg chick and chick hen, linting hen gives
      // egg → chick → hen. The `has` check below keeps other cycles from running forever.
      for (const [file, chain] of chains) {
        if (file === to) return chain;
        for (const next of importsOf(file))
          if (!chains.has(next)) chains.set(next, [...chain, next]);
      }
      return undefined;
    }

    return {
      "ImportDeclaration, ExportAllDeclaration, ExportNamedDeclaration[source]"(node) {
        const statement = toTsNode(node);
        const imported = importedFile(statement);
        const chain = imported && chainBetween(imported, statement.getSourceFile());
        if (!chain) return;
        const files = chain.map(({ fileName }) => relative(context.cwd, fileName)).join(" → ");
        context.report({ node, messageId: "cycle", data: { files } });
      },
    };
  },
};
