/*
 * Shows a bot page in a web view and keeps the native header in step with it. Each navigation
 * inside the page selects the header by its URL. Once the page has loaded, the bot to be copied,
 * if there is one, is sent to it after a delay.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type {
  NativeStackHeaderProps,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { WEB_VIEW_URLS } from '#/constants/env';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper, SvAppbar, WebAppView } from '#/layouts';
import type { WebAppViewHandle } from '#/layouts/WebAppView';
import { generateBotStackHeader } from './BotStackAppbar';

/** In milliseconds. After loading, the page needs some time until it can receive messages. */
const PAGE_GETS_READY = 2000;

/**
 * A pair id of "12" becomes 12. A missing bot, a missing id, 0 or text that is not a number gives
 * the default pair.
 */
const pairIdOf = (bot?: object) =>
  (bot && 'pairId' in bot && Number(bot.pairId)) || TETHER_RIAL_PAIR_ID;

/** For the bot types that are pages of the web app. */
export const BotWebViewScreen = () => {
  const text = useText();
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParamList>>();
  const { params } = useRoute<RouteProp<RootStackParamList, 'BOT_WEB_VIEW'>>();
  const page = useRef<WebAppViewHandle>(null);
  // The same set is kept for the life of the screen, so the cleanup sees timers that were added
  // after the first render.
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
  // Leaving the screen cancels pending messages.
  useEffect(
    () => () => {
      for (const timer of timers) clearTimeout(timer);
    },
    [timers],
  );

  const detailsHeader = (props: NativeStackHeaderProps) => (
    <SvAppbar
      {...props}
      title={text('title.bot_details')}
      onBack={() => page.current?.navigateBack()}
    />
  );
  const onNavigate = ({ url }: { url: string }) => {
    // The details URL is tested first and wins if both match. Its header's back button goes back
    // within the page instead of closing the screen.
    if (url.includes(WEB_VIEW_URLS.BOT_DETAILS)) navigation.setOptions({ header: detailsHeader });
    else if (url.includes(WEB_VIEW_URLS.BOT)) {
      navigation.setOptions({ header: generateBotStackHeader });
    }
  };
  const onLoaded = () => {
    // There is something to copy only if both the bot and its type were passed.
    if (!params?.botData || !params.botType) return;
    const timer = setTimeout(() => {
      timers.delete(timer);
      page.current?.sendMessage('copyBot', params);
    }, PAGE_GETS_READY);
    timers.add(timer);
  };
  return (
    <ScreenWrapper fullScreen withBottomSafeView>
      <WebAppView
        ref={page}
        page="BOT"
        slug={`${pairIdOf(params?.botData)}/${params?.botType}`}
        disableAppbar
        onNavigate={onNavigate}
        onLoaded={onLoaded}
      />
    </ScreenWrapper>
  );
};
