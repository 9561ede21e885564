/*
 * Shows the inputs for codes, PINs and passwords, and the two-factor dialog. These inputs are
 * controlled, so small wrappers hold the state for each one and pass it back. Nothing is sent
 * anywhere: the dialog's send handler simply reports success, and the submitted codes are shown on
 * the button that opened it.
 */
import { type ComponentProps, useState } from 'react';
import {
  GAInput,
  NumPad,
  OTPTextInput,
  PasswordTextInput,
  TextInputAction,
  TextInputWithPaste,
  TwoFaConfirmation,
} from '#/components';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvButton2, SvText } from '#/kit';
import { Sample } from '../Sample';

/**
 * Props can replace autoFocus but not value or onChange, which come after the spread. Autofocus is
 * off because several of these inputs share the page.
 */
const Code = (props: Partial<ComponentProps<typeof OTPTextInput>>) => {
  const [code, setCode] = useState('');
  return <OTPTextInput autoFocus={false} {...props} value={code} onChange={setCode} />;
};

/**
 * The name labels the button and its testID and isn't passed on. The other props can replace the
 * defaults above the spread, but not the open state or the handlers below it.
 */
const Confirmation = ({
  name,
  ...props
}: Partial<ComponentProps<typeof TwoFaConfirmation>> & { name: string }) => {
  const { open, onOpen, onClose } = useOpenClose();
  const [codes, setCodes] = useState('');
  return (
    <>
      <SvButton2 testID={`two-fa-${name}`} size="sm" variant="outlined" onPress={onOpen}>
        {`${name} ${codes}`}
      </SvButton2>
      <TwoFaConfirmation
        phoneNumber="0912***0002"
        otpProps={{ variant: 'under' }}
        onSendCode={async () => true}
        {...props}
        open={open}
        onClose={onClose}
        onSubmit={(sms, google) => {
          // Codes 123 and 456 turn the button's label from "both" into "both 123/456".
          setCodes(`${sms}/${google}`);
          onClose();
        }}
      />
    </>
  );
};

const Pad = () => {
  const [pin, setPin] = useState('');
  return <NumPad value={pin} onChange={setPin} showBiometric />;
};

/**
 * All four fields share one text, so typing or pasting in one of them fills the others.
 */
const Pasted = () => {
  const [text, setText] = useState('');
  return (
    <>
      <GAInput value={text} onChange={setText} />
      <TextInputWithPaste value={text} onChange={setText} />
      <TextInputWithPaste value={text} onChange={setText} actionVariant="icon" />
      <PasswordTextInput label="رمز" value={text} onChange={setText} />
    </>
  );
};

const label = 'همه';

export const Codes = () => (
  <>
    <Sample name="TwoFaConfirmation" row>
      <Confirmation name="both" initialTimer={120} />
      <Confirmation name="sms" withGA={false} initialTimer={3} />
      <Confirmation name="app" withSMS={false} withCancel={false} />
    </Sample>
    <Sample name="OTPTextInput">
      <Code variant="under" timer={120} />
      <Code variant="under" error label="کد" />
      <Code disabled />
    </Sample>
    <Sample name="GAInput, TextInputWithPaste, PasswordTextInput">
      <Pasted />
    </Sample>
    <Sample name="TextInputAction" row>
      <TextInputAction onPress={() => {}}>{label}</TextInputAction>
      <SvText>کد</SvText>
    </Sample>
    <Sample name="NumPad">
      <Pad />
    </Sample>
  </>
);
