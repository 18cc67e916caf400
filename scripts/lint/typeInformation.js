import ts from "typescript";

/** What the compiler knows about the file that a rule is looking at. */
export function typeInformation(context) {
  const { program, esTreeNodeToTSNodeMap } = context.sourceCode.parserServices;
  const checker = program.getTypeChecker();
  const toTsNode = (node) => esTreeNodeToTSNodeMap.get(node);
  return {
    program,
    checker,
    toTsNode,
    typeOf: (node) => checker.getTypeAtLocation(toTsNode(node)),
    /** Where a name is declared, past all imports. */
    declarationsOf(tsNode) {
      const symbol = ts.isShorthandPropertyAssignment(tsNode.parent)
        ? checker.getShorthandAssignmentValueSymbol(tsNode.parent)
        : checker.getSymbolAtLocation(tsNode);
      const isImported = symbol && symbol.flags & ts.SymbolFlags.Alias;
      return (isImported ? checker.getAliasedSymbol(symbol) : symbol)?.declarations ?? [];
    },
  };
}

export const unionMembers = (type) => (type.isUnion() ? type.types : [type]);
