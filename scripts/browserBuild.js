/**
 * Additions to the bundler for browser builds, which keep the code of other screens from delaying
 * the first one. Development and phone builds do not use them.
 */
const { createHash } = require('node:crypto');
const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');
const read = (file) => readFileSync(path.join(root, file), 'utf8');

const DOORS = ['kit', 'components', 'layouts'];
const laterScreens = path.join(root, 'node_modules/.cache/laterScreens.js');

const readNames = (folder) =>
  [...read(`src/${folder}/index.ts`).matchAll(/export (?:type )?\{([^}]+)\} from '([^']+)'/g)]
    .flatMap(([, names, from]) => names.split(',').map((name) => [name, from]))
    .filter(([name]) => name.trim())
    .map(([name, from]) => {
      const [own, offered = own] = name.replace('type ', '').trim().split(' as ');
      return [offered, { own, file: from.replace(/^\.\//, `#/${folder}/`) }];
    });

/** The exports of each folder's index: the file that each one comes from, and its name there. */
const offers = new Map(DOORS.map((folder) => [`#/${folder}`, new Map(readNames(folder))]));

/**
 * Babel plug-in: `import { SvText } from '#/kit'` imports directly from the file of `SvText`.
 * Importing from the index would load every component.
 */
const directImports = ({ types }) => ({
  visitor: {
    ImportDeclaration(declaration) {
      const { specifiers, source, importKind } = declaration.node;
      const offered = offers.get(source.value);
      if (!offered || !specifiers.every(({ imported }) => offered.has(imported?.name))) return;
      const imports = specifiers.map((specifier) => {
        const { own, file } = offered.get(specifier.imported.name);
        const part = { ...specifier, imported: types.identifier(own) };
        return { ...types.importDeclaration([part], types.stringLiteral(file)), importKind };
      });
      declaration.replaceWithMultiple(imports);
    },
  },
});

const importedScreens = (file) =>
  [...read(`src/app/navigation/${file}`).matchAll(/import\('(#\/screens\/[^']+)'\)/g)].map(
    ([, screen]) => screen,
  );

/** The screens that are loaded on demand, and the charts on them. */
const laterModules = new Set([
  ...['TabStack.tsx', 'routes.tsx'].flatMap(importedScreens),
  '#/components/charts',
]);

/**
 * Babel plug-in: puts all these modules into one file, where each runs when it is first used. By
 * default the bundler creates one file for each, and the app can't start before the code that any
 * two of them share has loaded.
 */
const importTogether = ({ template, types }) => {
  const build = template.expression('import(FILE).then(({ default: open }) => open[NAME]())');
  return {
    visitor: {
      CallExpression(call, { filename }) {
        const name = call.node.arguments[0]?.value;
        if (call.node.callee.type !== 'Import' || !laterModules.has(name)) return;
        // Relative, because several checkouts of this repository share the bundler's cache.
        const file = path.relative(path.dirname(filename), laterScreens);
        call.replaceWith(
          build({ FILE: types.stringLiteral(file), NAME: types.stringLiteral(name) }),
        );
      },
    },
  };
};

/** Writes the file that `importTogether` imports from. Returns a version for the bundler's cache. */
const prepareBrowserBuild = () => {
  const lines = [...laterModules].map(
    (name) => `  '${name}': () => require('${name.replace('#', '../../src')}'),\n`,
  );
  mkdirSync(path.dirname(laterScreens), { recursive: true });
  writeFileSync(laterScreens, `module.exports = {\n${lines.join('')}};\n`);
  // Compiled modules depend on the exports of each index and on this script, so a change to these
  // files must change the version.
  const sources = ['scripts/browserBuild.js', ...DOORS.map((folder) => `src/${folder}/index.ts`)];
  return createHash('md5').update(sources.map(read).join()).digest('hex');
};

module.exports = { directImports, importTogether, prepareBrowserBuild };
