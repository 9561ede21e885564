import { TextInputWithPaste } from '#/components/TextInputWithPaste/TextInputWithPaste';
import { TAG_MEMO_LIMIT } from '#/constants/commodity';
import { useText } from '#/data/ui/useText';
import { cleanEnds } from '#/utils/copiedText';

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
        const trimmed = cleanEnds(text);
        // More may follow a blank that was just typed.
        const memo = trimmed !== '' && text === `${value} ` ? `${trimmed} ` : trimmed;
        // A memo that is cut short would name somebody else's account.
        if (memo.length < TAG_MEMO_LIMIT) onChange(memo);
      }}
    />
  );
};
