import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { BotType } from '#/constants/sharedSettings';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvShimmer } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';

type BotCopyButtonProps = {
  type: BotType;
  /** A running, stopped or leaderboard bot. */
  data?: object | null;
  buttonText?: string;
  buttonProps?: Partial<SvButton2Props>;
  hasIcon?: boolean;
  /** Set if the button is rendered outside the bot stack. */
  external?: boolean;
  loading?: boolean;
};

/** Opens the form for a new bot, filled with the settings of an existing one. */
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
  // Untyped, because "CREATE" is a tab of the bot stack and not a route of the root stack.
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();

  if (loading) return <SvShimmer width={60} height={30} />;
  if (!data) return null;

  const copy = () => {
    // Models become plain data: route parameters and web pages can't hold class instances.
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
