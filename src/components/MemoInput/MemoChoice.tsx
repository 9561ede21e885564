import { useEffect, useState } from 'react';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvPressable, SvText } from '#/kit';
import { InputField } from '#/kit/InputField';
import { GlobalStyles } from '#/theme/globalStyles';
import { SECOND_TAP, useStandsStill } from '#/utils/secondTap';

type MemoChoiceProps = {
  typed: string;
  saved: string;
  /** The form was submitted before a memo was chosen. */
  isMissed: boolean;
  onChoose: (origin: 'typed' | 'saved') => void;
};

/** Replaces the memo field while the user has to choose between the typed and the saved memo. */
export const MemoChoice = ({ typed, saved, isMissed, onChoose }: MemoChoiceProps) => {
  const text = useText({ namespace: 'withdraw' });
  const standsStill = useStandsStill();
  const [chosen, setChosen] = useState<'typed' | 'saved'>();
  const latest = useLatest(onChoose);
  useEffect(() => {
    if (!chosen) return;
    // `onChoose` moves the content below up: it is only called once a double tap is over.
    const timer = setTimeout(() => latest.current(chosen), SECOND_TAP);
    return () => clearTimeout(timer);
  }, [chosen, latest]);

  const row = (origin: 'typed' | 'saved', memo: string) => (
    <SvPressable
      touchable
      aria-label={`${text(`memoChoice.${origin}`)}: ${memo}`}
      disabled={!standsStill}
      onPress={() => setChosen(origin)}
      style={[
        GlobalStyles.flexRowBetween,
        GlobalStyles.gp4,
        GlobalStyles.p3,
        chosen && chosen !== origin && { opacity: 0.3 },
      ]}
    >
      <SvText variant="body1-medium" color="textSecondary">
        {text(`memoChoice.${origin}`)}
      </SvText>
      <SvText ltr forceEn variant="body1-medium" color="textMain" style={GlobalStyles.flexShrink}>
        {memo}
      </SvText>
    </SvPressable>
  );
  return (
    <InputField
      label={text('memo')}
      helperText={text('memoChoice.question')}
      error={isMissed && !chosen}
      containerStyle={{ height: 'auto', flexDirection: 'column', alignItems: 'stretch' }}
    >
      {row('typed', typed)}
      <SvDivider />
      {row('saved', saved)}
    </InputField>
  );
};
