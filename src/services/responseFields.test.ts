import { readdirSync } from 'node:fs';
// The page imports all services, so Jest runs this test after a change of any of them.
import '#/screens/Convert/ConvertScreen';

let last = 2000;

/** Has a number of its own, and can be read as a text, a list with one row, or any object. */
const anything = (): object => {
  const text = String(++last);
  const read = () => text;
  const fields: Record<PropertyKey, unknown> = { toJSON: read };
  fields[Symbol.toPrimitive] = read;
  return new Proxy(fields, {
    get: (_, name) => {
      if (!(name in fields)) {
        const rows = [anything()];
        const owner = [rows, text].find((one) => typeof one[name as never] === 'function');
        fields[name] = owner ? (owner[name as never] as () => unknown).bind(owner) : rows[0];
      }
      return fields[name];
    },
  });
};

const transformers = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .flatMap((file) => Object.entries<(...payload: object[]) => unknown>(require(`./${file}`)))
  .filter(([name]) => /(DTO|Transformer)$/.test(name));

test('no field of a response is read for two members of a record', () => {
  const doubles: string[] = [];
  for (const [name, transform] of transformers) {
    JSON.parse(JSON.stringify([transform(anything(), anything())]), (_, record) => {
      const members = Object.entries(record ?? {}).filter(([, value]) => /\d{4}/.test(`${value}`));
      for (const [member, value] of members) {
        const other = members.find(([, first]) => String(first) === String(value))?.[0];
        // Some texts have only one language.
        if (other !== member && other !== 'en') doubles.push(`${name}: ${other}, ${member}`);
      }
      return record;
    });
  }
  expect(doubles).toEqual([]);
});
