import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { useLocalStorage } from './recents';

const UNSEEN = { deposit: false, depositId: false };

/** Whether a tutorial video that is shown only once has been watched on this device. */
export const useTutorialVideo = ({ type }: { type: keyof typeof UNSEEN }) => {
  const [record, setRecord] = useLocalStorage(LOCAL_STORAGE_KEYS.TUTORIAL, UNSEEN);
  return {
    isSeen: record[type],
    onCheckVideo: () => setRecord((current) => ({ ...current, [type]: true })),
  };
};
