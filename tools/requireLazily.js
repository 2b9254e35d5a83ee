/** For Jest, whose modules live in a sandbox where `import()` does not work: there a lazy module is required. */
module.exports = ({ template }) => {
  const lazily = template.expression(
    'Promise.resolve().then(() => { const it = require(SOURCE); return it.__esModule ? it : { ...it, default: it }; })',
  );
  return {
    visitor: {
      Import: ({ parentPath }) => void parentPath.replaceWith(lazily({ SOURCE: parentPath.node.arguments[0] })),
    },
  };
};
