import type { ChaparResult } from '#/services/chapar/types';

interface Flip<Shown, State, Data> {
  /** How it stood on the screen when it was pressed; the screen itself may know better by now. */
  shownAtPress: Shown;
  read: () => Promise<ChaparResult<State>>;
  /** How the exchange says that it stands. */
  standing: (state: State) => Shown | undefined;
  flip: () => Promise<ChaparResult<Data>>;
}

/**
 * For what the exchange can only flip. It is asked first how things stand: a change that was made on
 * another device, or carried out while its answer got lost, would be taken back.
 */
export const flipOnce = async <Shown extends boolean | number, State, Data>({
  shownAtPress,
  read,
  standing,
  flip,
}: Flip<Shown, State, Data>): Promise<ChaparResult<Data>> => {
  const { data, ...failure } = await read();
  if (!data) return { ...failure, success: false };
  return standing(data) === shownAtPress ? flip() : { success: true };
};
