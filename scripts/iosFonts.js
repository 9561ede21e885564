const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');
const withFonts = require('expo-font/app.plugin').default;

const WEIGHTS = ['Regular', 'Medium', 'SemiBold', 'Bold'];
const ENGLISH = ['400Regular', '500Medium', '700Bold'].map(
  (weight) => `@expo-google-fonts/mulish/${weight}/Mulish_${weight}.ttf`,
);
const PERSIAN = [
  { name: 'Vazirmatn', folder: 'vazirmatn/fonts/ttf', ours: 'Dana' },
  { name: 'Vazirmatn-FD', folder: 'vazirmatn/misc/Farsi-Digits/fonts/ttf', ours: 'Dana-FaNum' },
];

/** Ids of the name records that contain the font family, alone or as part of a longer name. */
const FAMILY_RECORDS = [1, 3, 4, 6, 16];

const sum = (bytes) => {
  let total = 0;
  for (let at = 0; at < bytes.length; at += 4) total = (total + bytes.readUInt32BE(at)) >>> 0;
  return total;
};

/** Returns the font's name table with another family name; author and licence are kept. */
const renameTable = (table, family) => {
  const [count, textsAt] = [table.readUInt16BE(2), table.readUInt16BE(4)];
  const head = Buffer.from(table.subarray(0, textsAt));
  const texts = [];
  let length = 0;
  for (let record = 6; record < 6 + 12 * count; record += 12) {
    const start = textsAt + table.readUInt16BE(record + 10);
    const bytes = Buffer.from(table.subarray(start, start + table.readUInt16BE(record + 8)));
    const old = bytes.swap16().toString('utf16le');
    const isFamily = FAMILY_RECORDS.includes(table.readUInt16BE(record + 6));
    const text = isFamily ? old.replace(/Vazirmatn([ -]FD)?/, family) : old;
    texts.push(Buffer.from(text, 'utf16le').swap16());
    head.writeUInt16BE(2 * text.length, record + 8);
    head.writeUInt16BE(length, record + 10);
    length += 2 * text.length;
  }
  return Buffer.concat([head, ...texts]);
};

/** Appends the new name table to the end of the file, so that no other table moves. */
const renameFont = (font, family) => {
  const entryOf = (name) => font.indexOf(name, 12, 'latin1');
  const [names, head] = [entryOf('name'), entryOf('head')];
  const start = font.readUInt32BE(names + 8);
  const table = renameTable(font.subarray(start, start + font.readUInt32BE(names + 12)), family);
  const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
  const renamed = Buffer.concat([font, Buffer.alloc(-font.length & 3), padded]);
  renamed.writeUInt32BE(sum(padded), names + 4);
  renamed.writeUInt32BE(renamed.length - padded.length, names + 8);
  renamed.writeUInt32BE(table.length, names + 12);
  // The checksum of the whole file must have a fixed value, which this number adjusts.
  const balance = font.readUInt32BE(head + 8) + 8;
  renamed.writeUInt32BE(0, balance);
  renamed.writeUInt32BE((0xb1b0afba - sum(renamed)) >>> 0, balance);
  return renamed;
};

/**
 * Adds the fonts to the iOS project. iOS finds the weights of a font by the family name inside the
 * files, so the Persian fonts get the family name that the app uses.
 */
module.exports = (config) => {
  const named = withDangerousMod(config, [
    'ios',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const target = join(platformProjectRoot, 'fonts');
      mkdirSync(target, { recursive: true });
      for (const { name, folder, ours } of PERSIAN) {
        for (const weight of WEIGHTS) {
          const font = readFileSync(
            join(projectRoot, 'node_modules', folder, `${name}-${weight}.ttf`),
          );
          writeFileSync(join(target, `${ours}-${weight}.ttf`), renameFont(font, ours));
        }
      }
      return project;
    },
  ]);
  return withFonts(named, { ios: { fonts: ['./ios/fonts', ...ENGLISH] } });
};
