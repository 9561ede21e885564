/*
 * Lets the user set or remove a pin on a number pad. The stored preference decides which of the
 * two a submitted entry goes to. Success shows a message and leaves the screen, while anything
 * else clears the pad and asks again.
 */
import { useState } from 'react';
import { NumPad } from '#/components';
import { usePinCodePrefs } from '#/data/app/preferences';
import { usePinCode } from '#/data/person/session/pinCode';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

/**
 * The row keeps this height even without a message, so the pad doesn't move when one appears.
 */
const MESSAGE_HEIGHT = 36;

/** Sets a pin, which has to be entered twice, or removes the current one. */
export const PinCodeView = ({ navigation }: { navigation: { goBack: () => void } }) => {
  const text = useText({ namespace: 'security' });
  const { pref: isPinSet } = usePinCodePrefs();
  const { setPinCode, removePinCode } = usePinCode();
  const [code, setCode] = useState('');
  const [message, setMessage] = useState<'secondTime' | 'wrongPassCode' | null>(null);
  const [firstEntry, setFirstEntry] = useState<string | null>(null);

  const finish = (messageKey: 'success' | 'successDelete') => {
    AppUtils.showSnackbar({ messageKey, nsKey: 'SECURITY', variant: 'success' });
    navigation.goBack();
  };

  const askAgain = (reason: 'secondTime' | 'wrongPassCode') => {
    setMessage(reason);
    setCode('');
  };

  // The first entry is just remembered, and setPinCode runs only if the next one equals it. After
  // 1234 and then 1235, the pad is cleared but firstEntry is still 1234, so the user has to repeat
  // 1234. A setPinCode that returns false ends in the same message.
  const createPin = async (entry: string) => {
    if (firstEntry === null) {
      setFirstEntry(entry);
      askAgain('secondTime');
    } else if (firstEntry === entry && (await setPinCode(entry))) {
      finish('success');
    } else {
      askAgain('wrongPassCode');
    }
  };

  const removePin = async (entry: string) => {
    // Drops a remembered entry, so that it can't count as the first of two if createPin takes over
    // once the pin is gone.
    setFirstEntry(null);
    if (await removePinCode(entry)) finish('successDelete');
    else askAgain('wrongPassCode');
  };

  return (
    <SvView style={GlobalStyles.center}>
      <NumPad value={code} onChange={setCode} onSubmit={isPinSet ? removePin : createPin} />
      <SvView style={[{ height: MESSAGE_HEIGHT }, GlobalStyles.justifyContentCenter]}>
        {message ? <SvText textAlign="center">{text(message)}</SvText> : null}
      </SvView>
    </SvView>
  );
};
