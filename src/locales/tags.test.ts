/*
 * Checks that readTags splits a text into plain strings and nodes, each with a tag number and its
 * own nested pieces.
 */
import { readTags } from './tags';

// Uneven input is read without an error: a tag left open runs to the end, a closing tag without an
// opening one is dropped, and '<b>' or a lone '<' stays text.
test.each([
  ['no tags', ['no tags']],
  ['see <0>terms</0> now', ['see ', { tag: 0, pieces: ['terms'] }, ' now']],
  [
    '<1>b</1><0>a</0 >',
    [
      { tag: 1, pieces: ['b'] },
      { tag: 0, pieces: ['a'] },
    ],
  ],
  [
    '<0/>Other Settings <0>(Optional)',
    [{ tag: 0, pieces: [] }, 'Other Settings ', { tag: 0, pieces: ['(Optional)'] }],
  ],
  ['<0>a <1>b</1> c</0>', [{ tag: 0, pieces: ['a ', { tag: 1, pieces: ['b'] }, ' c'] }]],
  ['a</0> b < 3 <b>c</b>', ['a', ' b < 3 <b>c</b>']],
])('reads %s', (text, pieces) => {
  expect(readTags(text)).toEqual(pieces);
});
