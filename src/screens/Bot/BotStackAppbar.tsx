/*
 * Builds the header of the bot screens from the route's `botType`, which selects both the title
 * and the tutorial. Without a bot type, the bar has neither.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { TutorialButton } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvAppbar } from '#/layouts';

/** The title is the name of the bot type. */
const BotStackScreenAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  const params = props.route.params as RootStackParamList['BOT'];
  const botType = params?.botType;
  return (
    <SvAppbar
      {...props}
      transparent
      title={botType && text(`title.botTypes.${botType}`)}
      actionsNode={botType && <TutorialButton product={botType} />}
    />
  );
};

/**
 * The `header` option takes a plain function; rendering a component from it gives the hooks inside
 * a proper place to run.
 */
export const generateBotStackHeader = (props: NativeStackHeaderProps) => (
  <BotStackScreenAppbar {...props} />
);
