/**
 * What browser builds do beyond the bundler's own means, so that the first screen doesn't wait for
 * code of others. Development and the builds for phones take the sources as they are.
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

/** What each folder's index offers: the file it comes from, and its name there. */
const offers = new Map(DOORS.map((folder) => [`#/${folder}`, new Map(readNames(folder))]));

/**
 * Babel plug-in: `import { SvText } from '#/kit'` goes straight to the file of SvText. Through the
 * index, whoever uses one part would load them all.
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
 * Babel plug-in: the screens that are loaded later come in one file, and each runs when it is opened.
 * Left to itself, the bundler makes a file of each, and the app cannot start before it has what any
 * two of them share.
 */
const importTogether = ({ template, types }) => {
  const build = template.expression('import(FILE).then(({ default: open }) => open[SCREEN]())');
  // Relative, since the bundler shares what it has built between copies of this repository.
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
  // What was built past an index holds as long as the index, and this file, stay the same.
  const sources = ['scripts/browserBuild.js', ...DOORS.map((folder) => `src/${folder}/index.ts`)];
  return createHash('md5').update(sources.map(read).join()).digest('hex');
};

module.exports = { directImports, importTogether, prepareBrowserBuild };
