import { useState } from 'react';
import { useText } from '#/data/ui/useText';
import { SvCard, SvModal, SvRadioButton, SvScrollView, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

/** The right answer to each question: 1 is the first option, 0 the second. */
export const QUIZZES_TRUE_ANSWERS = { whitelist: [1, 1, 1] } as const;

type QuestionAnswerProps = {
  index: number;
  question: string;
  firstAnswer: string;
  secondAnswer: string;
  correctAnswerIdx: number;
  /** Absent while nothing is chosen. */
  value?: number;
  onChange: (value: number) => void;
};

const QuestionAnswer = ({
  index,
  question,
  firstAnswer,
  secondAnswer,
  correctAnswerIdx,
  value,
  onChange,
}: QuestionAnswerProps) => {
  const option = (label: string, choice: number, disabled = false) => {
    const chosenColor = choice === correctAnswerIdx ? 'success' : 'error';
    return (
      <SvRadioButton
        label={label}
        checked={value === choice}
        disabled={disabled}
        color={value === choice ? chosenColor : 'textSecondary'}
        textProps={{ style: { maxWidth: '85%' } }}
        onPress={() => {
          if (!disabled) onChange(choice);
        }}
      />
    );
  };
  return (
    <SvView role="radiogroup" aria-label={question} style={GlobalStyles.gp2}>
      <SvCard bgColor="backgroundPaper">
        <SvText variant="body2-medium">{`${index}. ${question}`}</SvText>
      </SvCard>
      {option(firstAnswer, 1)}
      {option(secondAnswer, 0, value === 1)}
    </SvView>
  );
};

type QuizName = keyof typeof QUIZZES_TRUE_ANSWERS;
type QuestionNumber = 1 | 2 | 3;

type QuizProps = {
  name: QuizName;
  buttonText?: string;
  open?: boolean;
  onClose: () => void;
  /** Runs once everything is answered rightly; the sheet closes then. */
  onSubmit: () => void;
};

const Questions = ({ name, buttonText, onClose, onSubmit }: QuizProps) => {
  const text = useText({ namespace: 'quiz' });
  const trueAnswers = QUIZZES_TRUE_ANSWERS[name];
  const [answers, setAnswers] = useState<Record<number, number>>({});
  const rightCount = trueAnswers.filter((answer, i) => answers[i] === answer).length;

  const confirm = () => {
    if (rightCount < trueAnswers.length) {
      AppUtils.showSnackbar({ variant: 'error', nsKey: 'QUIZ', messageKey: 'questionsError' });
      return;
    }
    onSubmit();
    onClose();
  };

  return (
    <ConfirmModalLayout confirmText={buttonText ?? text('submit')} onConfirm={confirm}>
      <SvScrollView fullscreen bounces={false} contentContainerStyle={GlobalStyles.gp4}>
        <SvText textAlign="justify">{text(`${name}.description`)}</SvText>
        {trueAnswers.map((answer, i) => {
          const key = `${name}.questions.${(i + 1) as QuestionNumber}` as const;
          return (
            <QuestionAnswer
              key={key}
              index={i + 1}
              question={text(`${key}.text`)}
              firstAnswer={text(`${key}.options.1`)}
              secondAnswer={text(`${key}.options.2`)}
              correctAnswerIdx={answer}
              value={answers[i]}
              onChange={(value) => setAnswers((current) => ({ ...current, [i]: value }))}
            />
          );
        })}
        <SvText variant="body2-medium">
          {`${text('trueAnswers')}: ${rightCount} ${text('from')} ${trueAnswers.length}`}
        </SvText>
      </SvScrollView>
    </ConfirmModalLayout>
  );
};

/** Questions that must be understood before the first use of something; each opening starts anew. */
export const Quiz = ({ open = true, ...props }: QuizProps) => {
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
