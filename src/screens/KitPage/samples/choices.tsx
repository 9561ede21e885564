/*
 * Shows checkboxes and radio buttons, both live and in fixed states. The first checkbox and the
 * radio group are controlled by local state, while the others have no handler and keep the look
 * they are given.
 */
import { useState } from 'react';
import { SvCheckbox, SvRadioButton, SvRadioButtonGroup } from '#/kit';
import { Sample } from '../Sample';

const SIDES = [
  { value: 'buy', label: 'خرید' },
  { value: 'sell', label: 'فروش' },
];

export const Choices = () => {
  const [agreed, setAgreed] = useState(false);
  // Must be the value of one of SIDES, or the group starts with nothing selected.
  const [side, setSide] = useState('buy');
  return (
    <>
      <Sample name="SvCheckbox">
        <SvCheckbox
          value={agreed}
          onChange={setAgreed}
          label="قوانین و مقررات را خوانده‌ام و با همه‌ی بندهای آن موافقم، حتی اگر متن بلند باشد."
        />
        <SvCheckbox value disabled label="disabled" />
      </Sample>
      <Sample name="SvRadioButton">
        <SvRadioButton checked label="checked" />
        <SvRadioButton label="unchecked" color="error" />
        <SvRadioButton label="disabled" disabled />
      </Sample>
      <Sample name="SvRadioButtonGroup">
        <SvRadioButtonGroup items={SIDES} value={side} onChange={setSide} />
      </Sample>
    </>
  );
};
