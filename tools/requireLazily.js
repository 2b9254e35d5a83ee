/** For Jest, whose sandbox doesn't support `import()`: turns it into `require`. */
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
