import { createRequire } from "node:module";

// Babel comes with the bundler; it is only loaded once a file needs it.
const require = createRequire(import.meta.url);

const mayHoldComponentOrHook = /\buse[A-Z]\w*[(<]|<\/|\/>/;

/**
 * The React Compiler leaves a component that it cannot handle as it is, without a word, and nothing in
 * it is memoized then. This runs the compiler of the build, whose limits differ from those of the copy
 * inside eslint-plugin-react-hooks. A function that says "use no memo" is skipped on purpose.
 */
export const compiledComponents = {
  meta: {
    type: "problem",
    messages: { skipped: "The React Compiler skips the function of line {{line}}: {{reason}}" },
  },
  create(context) {
    const { filename, sourceCode } = context;
    if (!mayHoldComponentOrHook.test(sourceCode.text)) return {};

    const optedOut = new Set();
    const failures = new Map();
    const logEvent = (_file, event) => {
      if (event.kind !== "CompileError" && event.kind !== "PipelineError") return;
      const line = event.fnLoc?.start.line ?? 1;
      if (!failures.has(line)) failures.set(line, event);
    };

    return {
      "ExpressionStatement[directive='use no memo']"(node) {
        optedOut.add(node.parent.parent?.loc.start.line);
      },
      "Program:exit"() {
        require("@babel/core").transformSync(sourceCode.text, {
          filename,
          configFile: false,
          babelrc: false,
          code: false,
          parserOpts: { plugins: filename.endsWith("x") ? ["typescript", "jsx"] : ["typescript"] },
          plugins: [[require("babel-plugin-react-compiler"), { logger: { logEvent } }]],
        });
        for (const [line, { detail, data }] of failures) {
          if (optedOut.has(line)) continue;
          context.report({
            loc: detail?.primaryLocation?.()?.start ?? { line, column: 0 },
            messageId: "skipped",
            data: { line, reason: detail?.reason ?? data },
          });
        }
      },
    };
  },
};
