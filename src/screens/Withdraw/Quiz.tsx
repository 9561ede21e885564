/*
 * Asks a short set of questions in a sheet and lets the user go on only when all answers are
 * right. Quiz draws the sheet, and Questions inside it holds the answers, counts the right ones
 * and reports success. QUIZZES_TRUE_ANSWERS drives it all: its entries set the number of
 * questions, and their positions lead to the translation keys.
 */
import { useState } from 'react';
import { QuestionAnswer } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard, SvModal, SvScrollView, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

/** The correct answer to each question: 1 is the first option, 0 the second. */
export const QUIZZES_TRUE_ANSWERS = { whitelist: [1, 1, 1] } as const;

const LABEL_WIDTH = { maxWidth: '85%' } as const;

type QuizName = keyof typeof QUIZZES_TRUE_ANSWERS;
/**
 * Needed by the cast that builds the typed translation keys. A quiz with a fourth question has to
 * extend this union.
 */
type QuestionNumber = 1 | 2 | 3;

type QuizProps = {
  name: QuizName;
  buttonText?: string;
  open?: boolean;
  onClose: () => void;
  /** Called once all answers are correct. The sheet closes afterwards. */
  onSubmit: () => void;
};

const Questions = ({ name, buttonText, onClose, onSubmit }: QuizProps) => {
  const text = useText({ namespace: 'quiz' });
  const trueAnswers = QUIZZES_TRUE_ANSWERS[name];
  // Maps the position of a question, counted from 0, to the chosen value. A missing entry means
  // not answered yet.
  const [answers, setAnswers] = useState<Record<number, number>>({});
  // An unanswered question is undefined and so never counts as right. With answers {0: 1, 1: 0}
  // against [1, 1, 1] the count is 1.
  const rightCount = trueAnswers.filter((answer, i) => answers[i] === answer).length;

  const confirm = () => {
    // Wrong and unanswered questions are treated alike: an error message appears, the answers stay
    // and neither callback runs.
    if (rightCount < trueAnswers.length) {
      AppUtils.showSnackbar({ variant: 'error', nsKey: 'QUIZ', messageKey: 'questionsError' });
      return;
    }
    // Success is reported before the closing, so the parent has handled it by the time onClose
    // runs, unless it does so asynchronously.
    onSubmit();
    onClose();
  };

  return (
    <ConfirmModalLayout confirmText={buttonText ?? text('submit')} onConfirm={confirm}>
      <SvScrollView fullscreen bounces={false} contentContainerStyle={GlobalStyles.gp4}>
        <SvText textAlign="justify">{text(`${name}.description`)}</SvText>
        {trueAnswers.map((answer, i) => {
          // Positions start at 0 and translation keys at 1: for the whitelist quiz, i = 0 gives
          // "whitelist.questions.1".
          const key = `${name}.questions.${(i + 1) as QuestionNumber}` as const;
          // Once the first option is chosen the second is disabled, so that answer can't be
          // switched back. After the second option, the first can still be picked.
          const question = text(`${key}.text`);
          return (
            <QuestionAnswer
              key={key}
              question={question}
              answers={[
                { label: text(`${key}.options.1`), value: 1 },
                { label: text(`${key}.options.2`), value: 0, disabled: answers[i] === 1 },
              ]}
              correctAnswer={answer}
              value={answers[i]}
              onChange={(value) => setAnswers((current) => ({ ...current, [i]: value }))}
              labelStyle={LABEL_WIDTH}
              style={[GlobalStyles.gp2, GlobalStyles.pt2]}
            >
              <SvCard bgColor="backgroundPaper">
                <SvText variant="body2-medium">{`${i + 1}. ${question}`}</SvText>
              </SvCard>
            </QuestionAnswer>
          );
        })}
        <SvText variant="body2-medium">
          {`${text('trueAnswers')}: ${rightCount} ${text('from')} ${trueAnswers.length}`}
        </SvText>
      </SvScrollView>
    </ConfirmModalLayout>
  );
};

/** Questions to answer before the first use of a feature. Each opening starts without answers. */
export const Quiz = ({ open = true, ...props }: QuizProps) => {
  // Only open has a default; the other props go on to Questions unchanged. Panning is turned off
  // for both the content and the handle, so scrolling through the questions doesn't drag the
  // sheet.
  const text = useText({ namespace: 'quiz' });
  return (
    <SvModal
      open={open}
      title={text(`${props.name}.title`)}
      points={['90%']}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      onClose={props.onClose}
    >
      <Questions {...props} />
    </SvModal>
  );
};
