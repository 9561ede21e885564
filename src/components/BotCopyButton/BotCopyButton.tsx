import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { BotType } from '#/constants/sharedSettings';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvShimmer } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';

type BotCopyButtonProps = {
  type: BotType;
  /** The bot, running, ended or from a leaderboard. */
  data?: object | null;
  buttonText?: string;
  buttonProps?: Partial<SvButton2Props>;
  hasIcon?: boolean;
  /** The button is shown outside the bot stack. */
  external?: boolean;
  loading?: boolean;
};

/** Takes a bot's settings to where a new one is made. */
export const BotCopyButton = ({
  type,
  data,
  buttonText,
  buttonProps,
  hasIcon,
  external,
  loading,
}: BotCopyButtonProps) => {
  const text = useText({ namespace: 'bot' });
  // "CREATE" is a tab of the bot stack, not a screen of the app's own stack.
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();

  if (loading) return <SvShimmer width={60} height={30} />;
  if (!data) return null;

  const copy = () => {
    // Routes keep plain data, and web pages get no more than that either.
    const bot = { botType: type, botData: JSON.parse(JSON.stringify(data)) as object };
    if (!external) navigate('CREATE', bot);
    else if (type === 'spot-grid') navigate('BOT', { screen: 'CREATE', ...bot });
    else navigate('BOT_WEB_VIEW', bot);
  };
  return (
    <SvButton2 endIcon={hasIcon ? 'content_copy' : undefined} onPress={copy} {...buttonProps}>
      {buttonText ?? text('history.copy')}
    </SvButton2>
  );
};
