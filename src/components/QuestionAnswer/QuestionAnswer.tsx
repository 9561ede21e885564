import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { SvRadioButton, SvView } from '#/kit';

export type Answer = { label: string; value: number; disabled?: boolean };

type QuestionAnswerProps = {
  question: string;
  /** Shows the question, each screen in its own way. */
  children: ReactNode;
  answers: Answer[];
  correctAnswer: number;
  /** Absent while nothing is chosen. */
  value?: number;
  onChange: (value: number) => void;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** One question that has to be understood: the chosen answer says at once whether it is right. */
export const QuestionAnswer = ({
  question,
  children,
  answers,
  correctAnswer,
  value,
  onChange,
  labelStyle,
  style,
}: QuestionAnswerProps) => {
  const chosenColor = value === correctAnswer ? 'success' : 'error';
  return (
    <SvView role="radiogroup" aria-label={question}>
      {children}
      <SvView style={style}>
        {answers.map((answer) => (
          <SvRadioButton
            key={answer.value}
            label={answer.label}
            checked={value === answer.value}
            disabled={answer.disabled}
            color={value === answer.value ? chosenColor : 'textSecondary'}
            textProps={{ style: labelStyle }}
            onPress={() => {
              if (!answer.disabled) onChange(answer.value);
            }}
          />
        ))}
      </SvView>
    </SvView>
  );
};
