/*
 * Draws one pressable card for a bot type, in a full or a minimal form, and opens a page for that
 * type when pressed. The title and the description come from translation keys built from `type`,
 * so each type needs its own texts in the `bot` namespace, such as `types.spot-grid.title`.
 */
import { BotIcon } from '#/components';
import type { LeaderboardType } from '#/data/money/botLeaderboards';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const NewBadge = () => {
  const text = useText({ namespace: 'bot' });
  const { colors } = useAppTheme();
  return (
    <SvView
      style={[
        GlobalStyles.px2,
        GlobalStyles.radius4,
        { backgroundColor: colors.backgroundDefault },
      ]}
    >
      <SvText variant="overline-medium" color="textMain">
        {text('new')}
      </SvText>
    </SvView>
  );
};

/**
 * Has the shape of a BOTS entry plus `minimal`, because the lists spread their entries straight
 * into these props.
 */
type BotCardProps = {
  type: LeaderboardType;
  isNew?: boolean;
  /** Omits the description. */
  minimal?: boolean;
};

/** A card for a type of bot. Pressing it opens the page where the user can create one. */
export const BotCard = ({ type, isNew, minimal }: BotCardProps) => {
  const text = useText({ namespace: 'bot' });
  const { navigate } = useAppNavigation();
  // Only `spot-grid` goes to the BOT route; any other type opens BOT_WEB_VIEW. Both routes get the
  // type as `botType`. The minimal card swaps the default padding of SvCard for its own smaller
  // style.
  return (
    <SvPressable
      touchable
      onPress={() => navigate(type === 'spot-grid' ? 'BOT' : 'BOT_WEB_VIEW', { botType: type })}
    >
      <SvCard variant="outlined" disablePadding={minimal} style={minimal && GlobalStyles.p2}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          <BotIcon type={type} style={{ marginTop: 0 }} />
          <SvText variant={minimal ? 'caption-medium' : 'body1-medium'} color="textTitle">
            {text(`types.${type}.title`)}
          </SvText>
          {isNew ? <NewBadge /> : null}
        </SvView>
        {minimal ? null : (
          <SvText variant="caption-regular" color="textSecondary" style={GlobalStyles.mt1}>
            {text(`types.${type}.description`)}
          </SvText>
        )}
      </SvCard>
    </SvPressable>
  );
};
