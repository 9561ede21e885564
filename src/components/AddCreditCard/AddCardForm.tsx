/*
 * A controlled field for a card number: the parent holds bare digits, while the user sees and
 * edits them in groups.
 */
import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import { useText } from '#/data/ui/useText';
import { toEnNumber } from '#/utils/numberUtils';
import { divideCardNumber, joinCardNumber } from '#/utils/stringUtils';

/** Four groups of four digits, separated by spaces. */
const LONGEST = 19;

type AddCardFormProps = {
  /** Digits without spaces. */
  value: string;
  onChange: (cardNumber: string) => void;
};

export const AddCardForm = ({ value, onChange }: AddCardFormProps) => {
  const text = useText({ namespace: 'cards' });
  return (
    <ModalTextInput
      label={text('cardNumber')}
      placeholder="0000 0000 0000 0000"
      keyboardType="numeric"
      maxLength={LONGEST}
      ltr
      value={divideCardNumber(value)}
      onChange={(typed) => {
        // Longer text is dropped whole instead of cut, so the previous value stays. The limit
        // counts the spaces: 16 digits and 3 spaces make 19.
        if (typed.length <= LONGEST) onChange(joinCardNumber(toEnNumber(typed)));
      }}
    />
  );
};
