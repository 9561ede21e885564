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
const navigation = path.join(root, 'src/app/navigation');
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

const screens = new Set(['TabStack.tsx', 'routes.tsx'].flatMap(importedScreens));

/**
 * Babel plug-in: puts all screens that are loaded on demand into one file, where each runs when it
 * is first opened. By default the bundler creates one file per screen, and the app can't start
 * before the code that any two of them share has loaded.
 */
const importTogether = ({ template, types }) => {
  const build = template.expression('import(FILE).then(({ default: open }) => open[SCREEN]())');
  // Relative, because several checkouts of this repository share the bundler's cache.
  const FILE = types.stringLiteral(path.relative(navigation, laterScreens));
  return {
    visitor: {
      CallExpression(call, { filename }) {
        const screen = call.node.arguments[0]?.value;
        if (call.node.callee.type !== 'Import' || !screens.has(screen)) return;
        if (path.dirname(filename) !== navigation) return;
        call.replaceWith(build({ FILE, SCREEN: types.stringLiteral(screen) }));
      },
    },
  };
};

/** Writes the file that `importTogether` imports from. Returns a version for the bundler's cache. */
const prepareBrowserBuild = () => {
  const lines = [...screens].map(
    (screen) => `  '${screen}': () => require('${screen.replace('#', '../../src')}'),\n`,
  );
  mkdirSync(path.dirname(laterScreens), { recursive: true });
  writeFileSync(laterScreens, `module.exports = {\n${lines.join('')}};\n`);
  // Compiled modules depend on the exports of each index and on this script, so a change to these
  // files must change the version.
  const sources = ['scripts/browserBuild.js', ...DOORS.map((folder) => `src/${folder}/index.ts`)];
  return createHash('md5').update(sources.map(read).join()).digest('hex');
};

module.exports = { directImports, importTogether, prepareBrowserBuild };
