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

/** Hands over each bot that the screen was opened to copy. */
export const useCopyBot = (onCopy: (bot: CopiedBot) => void) => {
  const { setParams } = useNavigation<NavigationProp<BotTabParamList, 'CREATE'>>();
  const { params } = useRoute<RouteProp<BotTabParamList, 'CREATE'>>();
  const latest = useLatest(onCopy);
  const bot = params?.botData;

  useEffect(() => {
    if (!isGridBot(bot)) return;
    latest.current(bot);
    // Taken over once: a return to the tab must not undo what was changed since.
    setParams({ botData: undefined });
  }, [bot, latest, setParams]);
};
