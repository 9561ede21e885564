import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect } from 'react';
import type { BotTabParamList } from '#/constants/routes';
import { useLatest } from '#/data/ui/timing';
import type { CopiedBot } from './botCreateForm';

const isGridBot = (bot?: object): bot is CopiedBot =>
  bot !== undefined && 'pairId' in bot && 'gridNumber' in bot;

/** Calls `onCopy` with the bot that the screen is opened to copy. */
export const useCopyBot = (onCopy: (bot: CopiedBot) => void) => {
  const { setParams } = useNavigation<NavigationProp<BotTabParamList, 'CREATE'>>();
  const { params } = useRoute<RouteProp<BotTabParamList, 'CREATE'>>();
  const latest = useLatest(onCopy);
  const bot = params?.botData;

  useEffect(() => {
    if (!isGridBot(bot)) return;
    latest.current(bot);
    // Copied only once: returning to the tab must not overwrite the user's changes.
    setParams({ botData: undefined });
  }, [bot, latest, setParams]);
};
