import { TextInputWithPaste } from '#/components/TextInputWithPaste/TextInputWithPaste';
import { TAG_MEMO_LIMIT } from '#/constants/withdraw';
import { useText } from '#/data/ui/useText';
import { trimWithEnDigits } from '#/utils/copiedText';

type MemoInputProps = {
  value?: string;
  disabled?: boolean;
  fieldError?: { message?: string };
  onChange: (memo: string) => void;
};

export const MemoInput = ({ value, disabled, fieldError, onChange }: MemoInputProps) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <TextInputWithPaste
      size="md"
      label={text('memo')}
      placeholder={text('memoPlaceholder')}
      actionVariant="icon"
      absolutePlaceholder
      absoluteTextCenter={false}
      withEndIconBorder
      forceEn
      disabled={disabled}
      fieldError={fieldError}
      value={value}
      onChange={(text) => {
        const trimmed = trimWithEnDigits(text);
        // Keeps a trailing space that was just typed, since more text may follow.
        const memo = trimmed !== '' && text === `${value} ` ? `${trimmed} ` : trimmed;
        // Rejects a memo that is too long: a truncated one would identify another account.
        if (memo.length < TAG_MEMO_LIMIT) onChange(memo);
      }}
    />
  );
};
