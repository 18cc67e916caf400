import { typeInformation } from "./typeInformation.js";

const methods = "/^(navigate|navigateDeprecated|push|dispatch|reset|resetRoot)$/";
const exported = "/^(StackActions|CommonActions|Link|useLinkTo|useLinkProps)$/";

/** Screens are opened by `navigate`, which alone keeps two clubs, leagues or rooms apart. */
export const navigateOnly = {
  meta: {
    type: "problem",
    messages: { bypass: "Use the functions of @/core/navigation/navigate in place of {{name}}." },
  },
  create(context) {
    const { typeOf } = typeInformation(context);
    const isNavigation = (node) => typeOf(node).getNonNullableType().getProperty("canGoBack");
    const report = (node) =>
      context.report({ node, messageId: "bypass", data: { name: node.name } });

    return {
      [`MemberExpression[property.name=${methods}]`](node) {
        // `dispatch(data.action)` only lets a removal go on that the screen had held back.
        const resumesRemoval = node.parent.arguments?.[0]?.property?.name === "action";
        if (!resumesRemoval && isNavigation(node.object)) report(node.property);
      },
      [`ObjectPattern > Property[key.name=${methods}]`](node) {
        if (isNavigation(node.parent)) report(node.key);
      },
      [`ImportDeclaration[source.value=/^@react-navigation/] > [imported.name=${exported}]`](node) {
        report(node.imported);
      },
    };
  },
};
