import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { SvRadioButton, SvView } from '#/kit';

export type Answer = { label: string; value: number; disabled?: boolean };

type QuestionAnswerProps = {
  question: string;
  /** Renders the question, since each screen styles it differently. */
  children: ReactNode;
  answers: Answer[];
  correctAnswer: number;
  /** The selected answer; undefined if there is none. */
  value?: number;
  onChange: (value: number) => void;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A quiz question. The colour of the selected answer shows at once whether it is correct. */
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
