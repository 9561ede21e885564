/*
 * Shows the risk quiz in a modal and leaves its state to `useRiskQuiz`. Each question offers two
 * choices with the values 0 and 1. A press goes through `answer` to the hook, which hands back the
 * new `answers` and `isPassed`, and the latter unlocks the confirm button. Confirming stores the
 * statement's version, while `close` only hides the modal.
 */
import { useIsFocused } from '@react-navigation/native';
import { QuestionAnswer } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvModal, SvScrollView, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useRiskQuiz } from './useRiskQuiz';

/** A quiz about the risks of a market. The server enables it for some markets. */
export const PairRiskStatement = ({ pairId }: { pairId: number }) => {
  const text = useText({ namespace: 'market' });
  const { colors } = useAppTheme();
  // The focus flag keeps the quiz from opening while another screen covers this one. `statement`
  // is undefined until it has loaded, hence the optional chaining below: the modal is then
  // rendered closed and without questions.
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
              answers={[
                { label: choices.answer1, value: 0 },
                { label: choices.answer2, value: 1 },
              ]}
              correctAnswer={choices.answerIndex}
              value={answers[i]}
              onChange={(choice) => answer(i, choice)}
              labelStyle={{ color: colors.textSecondary }}
              style={GlobalStyles.pl2}
            >
              <SvText variant="body2-medium">{question}</SvText>
            </QuestionAnswer>
          ))}
        </SvScrollView>
      </ConfirmModalLayout>
    </SvModal>
  );
};
