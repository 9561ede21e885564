/*
 * Checks that a change of `error` leaves the focus on the same input element, which would lose it
 * if the field were mounted anew.
 */
import { act } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { SvTextInput } from './SvTextInput';

test('a field keeps the focus when its value turns wrong or right while somebody types', async () => {
  const fieldWith = (error: boolean) => <SvTextInput value="1" useAnimatedBorder error={error} />;
  const app = await renderInApp(fieldWith(true));
  const field = app.page.querySelector('input') as HTMLInputElement;
  await act(async () => field.focus());
  // The field starts with an error, so both changes are covered: true to false, then false to
  // true.
  for (const error of [false, true]) {
    await app.show(fieldWith(error));
    expect(document.activeElement).toBe(field);
  }
  await app.remove();
});
