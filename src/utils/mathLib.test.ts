import { MathLib, toPlainText } from './mathLib';

describe('applyPrecision', () => {
  it.each<[value: number | string | undefined, precision: number, skip: boolean, text: string]>([
    [0, 2, false, '0.00'],
    [0.0000009, 8, false, '0.00000000'],
    [0.000001, 6, false, '0.000001'],
    [1.239, 2, false, '1.23'],
    [2.675, 2, false, '2.67'],
    [-1.239, 2, false, '-1.23'],
    [-0.004, 2, false, '0.00'],
    ['12.5', 0, false, '12'],
    [12, 3, false, '12.000'],
    [0.1 + 0.2, 2, false, '0.30'],
    [1.13 * 100, 0, false, '112'],
    [0.000123456, 2, true, '0.00012'],
    [12.0034, 2, true, '12.0034'],
    [12.5, 2, true, '12.50'],
    [0.0005, 2, true, '0.00050'],
    [0.0000005, 2, true, '0.00'],
    ['1,234', 2, false, '0.00'],
    ['word', 2, false, '0.00'],
    [undefined, 2, false, '0.00'],
  ])('cuts %p at %p decimals (after leading zeros: %p) to %s', (value, precision, skip, text) => {
    expect(MathLib.applyPrecision(value, precision, skip)).toBe(text);
  });
});

it('calculates on decimal values and gives 0 for what is none', () => {
  expect(MathLib.add(0.1, 0.2)).toBe(0.3);
  expect(MathLib.sub('0.3', 0.1)).toBe(0.2);
  expect(MathLib.mul(0.29, 100)).toBe(29);
  expect(MathLib.div(1, 0)).toBe(0);
  expect(MathLib.mul('1,000', 2)).toBe(0);
});

it('cuts plain digits of however small a number', () => {
  expect(toPlainText(0.0000007)).toBe('0.0000007');
  expect(toPlainText(0.00000078, 7)).toBe('0.0000007');
  expect(toPlainText(2451, 2)).toBe('2451.00');
});
