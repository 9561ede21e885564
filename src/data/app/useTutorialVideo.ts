import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { useLocalStorage } from './recents';

const UNSEEN = { deposit: false, depositId: false };

/** Which one-time tutorial videos were watched on this device. */
export const useTutorialVideo = ({ type }: { type: keyof typeof UNSEEN }) => {
  const [record, setRecord] = useLocalStorage(LOCAL_STORAGE_KEYS.TUTORIAL, UNSEEN);
  return {
    isSeen: record[type],
    onCheckVideo: () => setRecord((current) => ({ ...current, [type]: true })),
  };
};
