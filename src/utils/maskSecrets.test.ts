import { maskQueries, maskSecrets } from './maskSecrets';

test.each([
  ['card_number', true],
  ['userCardNumber', true],
  ['userCard', true],
  ['userFullName', true],
  ['destinationOwnerName', true],
  ['userMobile', true],
  ['phone_number', true],
  ['communication_method', true],
  ['gaCode', true],
  ['new-password', true],
  ['payId', true],
  ['gridNumber', false],
  ['networkId', false],
  ['hasTag', false],
  ['discarded', false],
])('%s is hidden: %s', (name, isHidden) => {
  const value = isHidden ? '***' : 'x';
  expect(maskSecrets(JSON.stringify([{ [name]: 'x' }]))).toEqual([{ [name]: value }]);
  expect(maskQueries(`/a?b=1&${name}=x`)).toBe(`/a?b=1&${name}=${value}`);
});
