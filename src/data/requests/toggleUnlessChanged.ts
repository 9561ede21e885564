import type { ChaparResult } from '#/services/chapar/types';

interface Flip<Shown, State, Data> {
  /** The value that the user saw when pressing; the screen may have updated since. */
  shownAtPress: Shown;
  read: () => Promise<ChaparResult<State>>;
  /** Extracts the current value from the response of `read`. */
  standing: (state: State) => Shown | undefined;
  flip: () => Promise<ChaparResult<Data>>;
}

/**
 * For settings that the server can only toggle. The current value is read first: a blind toggle
 * would undo a change made on another device, or one whose response was lost.
 */
export const toggleUnlessChanged = async <Shown extends boolean | number, State, Data>({
  shownAtPress,
  read,
  standing,
  flip,
}: Flip<Shown, State, Data>): Promise<ChaparResult<Data>> => {
  const { data, ...failure } = await read();
  if (!data) return { ...failure, success: false };
  return standing(data) === shownAtPress ? flip() : { success: true };
};
