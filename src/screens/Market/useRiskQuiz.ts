/*
 * Loads a market's risk statement and holds the state of its quiz. The quiz opens after a short
 * delay if the statement is enabled, the page is in front and this version isn't accepted yet. Its
 * state carries an ID made of market and version, and a new ID starts it afresh. `confirm` stores
 * the version and closes the quiz; `close` stores nothing, but `asked` keeps it from reopening
 * during this visit.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { usePairStatement } from '#/data/app/recents';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useLatest } from '#/data/ui/timing';
import { CoreChapar } from '#/services/core/coreChapar';

/**
 * In milliseconds. Leaving the page sooner cancels the wait, and coming back starts it again in
 * full.
 */
const ASK_AFTER = 700;

/** The index of the selected answer, by the index of the question. */
type Answers = Record<number, number>;

const freshQuiz = (id: string) => ({ id, asked: false, open: false, answers: {} as Answers });

const usePairRisk = (pairId: number) =>
  useQuery({
    queryKey: ['get-pair-risk', pairId],
    queryFn: () => rejectIfFailed(CoreChapar.getPairStatement({ pairId })),
    select: ({ data }) => data?.statement,
  }).data;

/**
 * The quiz about a market's risk statement. The user must pass it once for each version of the
 * statement; if dismissed, it appears again on the next visit.
 */
export const useRiskQuiz = (pairId: number, isInFront: boolean) => {
  const statement = usePairRisk(pairId);
  const accepted = usePairStatement();
  const latestAccepted = useLatest(accepted);

  // While loading, the ID of market 5 is "5 undefined"; with version 2 it becomes "5 2". The
  // arrival of the statement thus resets the quiz too, before it can open.
  const id = `${pairId} ${statement?.version}`;
  const [quiz, setQuiz] = useState(() => freshQuiz(id));
  // Setting state while rendering makes React render again at once, before children or effects
  // run. In an effect, the answers of the previous market would be drawn first.
  if (quiz.id !== id) setQuiz(freshQuiz(id));

  const { asked } = quiz;
  useEffect(() => {
    if (!statement?.enable || !isInFront || asked) return;
    const timer = setTimeout(() => {
      // Read when the timer fires, through the ref, so a version stored during the wait counts and
      // a change in storage doesn't restart the timer.
      const version = latestAccepted.current.readOne(pairId);
      if (version && version === statement.version) return;
      setQuiz((current) => ({ ...current, asked: true, open: true }));
    }, ASK_AFTER);
    return () => clearTimeout(timer);
  }, [statement, pairId, isInFront, asked, latestAccepted]);

  const close = () => setQuiz((current) => ({ ...current, open: false }));

  // An unanswered question is undefined and matches no index, so each one needs its right answer.
  // Without a statement, `Boolean(undefined)` gives false.
  return {
    statement,
    open: quiz.open,
    answers: quiz.answers,
    isPassed: Boolean(
      statement?.questions.every(({ answers }, i) => quiz.answers[i] === answers.answerIndex),
    ),
    answer: (question: number, choice: number) =>
      setQuiz((current) => ({ ...current, answers: { ...current.answers, [question]: choice } })),
    confirm: () => {
      if (!statement?.version) return;
      accepted.writeOne(pairId, statement.version);
      close();
    },
    close,
  };
};
