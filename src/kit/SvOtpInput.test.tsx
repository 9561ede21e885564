/*
 * Drives the hidden text field of the code input with DOM events and checks the text it keeps, the
 * caret and what it reports.
 */
import { act } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { SvOtpInput } from './SvOtpInput';

const nextFrame = () => act(() => new Promise((done) => requestAnimationFrame(() => done(null))));

test('a code keeps its order and its length, however it is entered', async () => {
  const onChange = jest.fn();
  const app = await renderInApp(<SvOtpInput onChange={onChange} />);
  const field = app.page.querySelector('input') as HTMLInputElement;
  const enter = (text: string) =>
    act(async () => {
      // React tracks values that are set on the element itself. Going through the prototype's
      // setter avoids that, so the input event counts as a real change.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
      field.dispatchEvent(new Event('input', { bubbles: true }));
    });

  await enter('12');
  await act(async () => {
    field.focus();
    field.setSelectionRange(0, 0);
    field.dispatchEvent(new KeyboardEvent('keyup', { bubbles: true }));
  });
  await nextFrame();
  // The caret was put at 0 and has to be back behind "12" a frame later.
  expect(field.selectionStart).toBe(2);

  await enter('۱۲۳ ۴۵۶');
  await enter('1234567');
  expect(field.value).toBe('123456');
  await enter('123456۶۵۴ ۳۲۱');
  expect(field.value).toBe('654321');
  // "1234567" was cut to the code already there, so it isn't reported a second time.
  expect(onChange.mock.calls).toEqual([['12'], ['123456'], ['654321']]);
  await app.remove();
});
