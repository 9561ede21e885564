/** Babel plug-in that replaces `import()` by `require()`: a phone's bundle contains all modules. */
module.exports = ({ template }) => {
  const build = template.expression('Promise.resolve().then(() => require(FILE))');
  const visit = (path, file) => path.replaceWith(build({ FILE: file }));
  return {
    visitor: {
      ImportExpression: (path) => visit(path, path.node.source),
      Import: ({ parentPath }) => visit(parentPath, parentPath.node.arguments[0]),
    },
  };
};
