/** A phone's bundle holds every module, so `import()` only waits for a turn. */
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
