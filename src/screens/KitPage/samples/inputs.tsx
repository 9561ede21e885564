/*
 * Shows the text, code, date, image and autocomplete inputs in many prop combinations. The inputs
 * are controlled, so small wrappers hold the value for each instance and pass the remaining props
 * through. This keeps the long list of samples in Inputs declarative, with every wrapped field
 * editable on its own.
 */
import { type ComponentProps, useState } from 'react';
import {
  SvAutoCompleteDropdown,
  SvButton2,
  SvDateInput,
  SvImageInput,
  SvOtpInput,
  SvText,
  SvTextInput,
} from '#/kit';
import { Sample } from '../Sample';

/**
 * The value prop is just the starting text: later changes to it are ignored because useState reads
 * its argument on the first render. The state value and setter come after the spread, so they win
 * over whatever the caller passed; placed before it, a sample with value="abc" could not be
 * edited.
 */
const Field = (props: ComponentProps<typeof SvTextInput>) => {
  const [value, setValue] = useState(props.value ?? '');
  return <SvTextInput {...props} value={value} onChange={setValue} />;
};

/**
 * autoFocus is set before the spread, so a code field does not ask for focus on opening the page
 * unless a sample passes autoFocus itself. The value "12" shows a partly filled code.
 */
const Code = (props: ComponentProps<typeof SvOtpInput>) => {
  const [value, setValue] = useState(props.value ?? '');
  return <SvOtpInput autoFocus={false} {...props} value={value} onChange={setValue} />;
};

/**
 * Starts with no date and does not read props.value, unlike Field, so a date passed by a sample
 * would have no effect.
 */
const BirthDate = (props: ComponentProps<typeof SvDateInput>) => {
  const [value, setValue] = useState<Date>();
  return <SvDateInput {...props} value={value} onChange={setValue} />;
};

const Picture = (props: ComponentProps<typeof SvImageInput>) => {
  // The state type is taken from the component's own value prop, so it follows any change to that
  // type without an import of its own.
  const [value, setValue] = useState<ComponentProps<typeof SvImageInput>['value']>();
  return <SvImageInput {...props} value={value} onChange={setValue} />;
};

const ADDRESSES = [
  { id: 1, title: 'کیف پول سرد' },
  { id: 2, title: 'Cold wallet' },
];

/**
 * The onPress sample uses SvTextInput directly instead of Field, because it is read-only and its
 * text stays fixed. Error and disabled states are given values and helper text so both can be seen
 * together.
 */
export const Inputs = () => (
  <>
    <Sample name="SvTextInput">
      <Field label="نام" placeholder="نام خود را وارد کنید" />
      <Field
        label="ایمیل"
        placeholder="name@example.com"
        ltr
        tooltip={{ info: 'ایمیل شما', title: 'ایمیل' }}
      />
      <Field
        label="Overlay placeholder"
        placeholder="مبلغ را وارد کنید"
        absolutePlaceholder
        absoluteTextCenter={false}
      />
      <Field label="خطا" value="abc" error helperText="مقدار وارد شده درست نیست" />
      <Field label="غیرفعال" value="abc" disabled helperText="راهنما" />
      <Field placeholder="جستجو" startIcon="search" size="sm" />
      <Field
        label="رمز عبور"
        secureTextEntry
        value="secret"
        endIcon="visibility"
        onEndIconClick={() => {}}
        size="xlg"
      />
      <Field label="آدرس" withPaste ltr />
      <Field label="endText" endText="تومان" />
      <Field label="absoluteText" absoluteText="USDT" isNumeric />
      <Field label="multiline" multiline numberOfLines={2} />
      <SvTextInput
        label="onPress"
        value="انتخاب"
        readOnly
        endIcon="keyboard_arrow_down"
        onPress={() => {}}
      />
      <Field
        label="titleEndSlot"
        titleEndSlot={
          <SvButton2 size="xsm" variant="link">
            {'انتخاب آدرس'}
          </SvButton2>
        }
      />
    </Sample>
    <Sample name="SvOtpInput">
      <Code />
      <Code value="12" secureTextEntry />
      <Code disabled placeholder="------" />
    </Sample>
    <Sample name="SvDateInput">
      <BirthDate label="تاریخ تولد" placeholder="انتخاب کنید" minAge={15} maxAge={85} />
      <BirthDate label="disabled" disabled />
    </Sample>
    <Sample name="SvImageInput">
      <Picture sizeLimit={2} enableUploadButton width={250} height={150} />
      <Picture error helperText="fileSize" />
    </Sample>
    <Sample name="SvAutoCompleteDropdown">
      <SvAutoCompleteDropdown
        items={ADDRESSES}
        textInputProps={{ label: 'آدرس مقصد' }}
        renderItem={({ title }) => <SvText>{title}</SvText>}
      />
    </Sample>
  </>
);
