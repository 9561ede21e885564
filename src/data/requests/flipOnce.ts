import type { ChaparResult } from '#/services/chapar/types';

interface Flip<State, Data> {
  read: () => Promise<ChaparResult<State>>;
  /** Whether things still stand as the person has been shown them. */
  isAsShown: (state: State) => boolean;
  flip: () => Promise<ChaparResult<Data>>;
}

/**
 * For what the exchange can only flip. It is asked first how things stand: a change that was carried
 * out while its answer got lost would be taken back by the next try.
 */
export const flipOnce = async <State, Data>({
  read,
  isAsShown,
  flip,
}: Flip<State, Data>): Promise<ChaparResult<Data>> => {
  const { data, ...failure } = await read();
  if (!data) return { ...failure, success: false };
  return isAsShown(data) ? flip() : { success: true };
};
