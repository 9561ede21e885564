import { useIsFocused } from '@react-navigation/native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvModal, SvRadioButton, SvScrollView, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useRiskQuiz } from './useRiskQuiz';

type QuestionAnswerProps = {
  question: string;
  firstAnswer: string;
  secondAnswer: string;
  correctAnswerIdx: number;
  /** Place of the chosen answer; none yet when absent. */
  value?: number;
  onChange: (choice: number) => void;
};

const QuestionAnswer = ({
  question,
  firstAnswer,
  secondAnswer,
  correctAnswerIdx,
  value,
  onChange,
}: QuestionAnswerProps) => {
  const { colors } = useAppTheme();
  const chosenColor = value === correctAnswerIdx ? 'success' : 'error';
  return (
    <SvView role="radiogroup" aria-label={question}>
      <SvText variant="body2-medium">{question}</SvText>
      <SvView style={GlobalStyles.pl2}>
        {[firstAnswer, secondAnswer].map((label, choice) => (
          <SvRadioButton
            key={choice}
            label={label}
            checked={value === choice}
            color={value === choice ? chosenColor : 'textSecondary'}
            textProps={{ style: { color: colors.textSecondary } }}
            onPress={() => onChange(choice)}
          />
        ))}
      </SvView>
    </SvView>
  );
};

/** Some markets are opened only to those who know what they risk there. */
export const PairRiskStatement = ({ pairId }: { pairId: number }) => {
  const text = useText({ namespace: 'market' });
  const { statement, open, answers, isPassed, answer, confirm, close } = useRiskQuiz(
    pairId,
    useIsFocused(),
  );
  return (
    <SvModal
      open={open}
      title={text('riskStatement')}
      points={[500]}
      enableDismissOnClose={false}
      disableCloseIcon
      onClose={close}
    >
      <ConfirmModalLayout confirmDisable={!isPassed} onConfirm={confirm}>
        <SvScrollView fullscreen bounces={false} contentContainerStyle={GlobalStyles.gp4}>
          <SvText textAlign="justify">{statement?.title}</SvText>
          {statement?.questions.map(({ question, answers: choices }, i) => (
            <QuestionAnswer
              key={i}
              question={question}
              firstAnswer={choices.answer1}
              secondAnswer={choices.answer2}
              correctAnswerIdx={choices.answerIndex}
              value={answers[i]}
              onChange={(choice) => answer(i, choice)}
            />
          ))}
        </SvScrollView>
      </ConfirmModalLayout>
    </SvModal>
  );
};
