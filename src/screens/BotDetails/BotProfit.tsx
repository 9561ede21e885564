/*
 * Shows the total profit, the APR, the investment and the assets of a bot as rows of labels and
 * values. The model supplies the formatted texts, while its raw profit and APR are used only to
 * choose the colours. Placeholder rows are shown during loading, and without a bot there is
 * nothing.
 */
import { ApproximateIcon, KeyValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { SpotGridDetailsLoader } from './BotDetailsLoader';

const CAPTION = { variant: 'caption-regular' } as const;
const TITLE = { variant: 'body2-regular', color: 'textPrimary' } as const;

/**
 * Chooses the colour by the sign: 2.5 gives "textSuccess", -1 gives "textError" and 0 gives the
 * neutral "textPrimary". NaN fails both comparisons and is neutral too.
 */
const colorOf = (value: number): ColorToken => {
  if (value > 0) return 'textSuccess';
  return value < 0 ? 'textError' : 'textPrimary';
};

/** The profit and the assets of a bot. */
export const BotProfit = ({ bot, loading }: { bot?: SpotGridBot; loading: boolean }) => {
  const text = useText({ namespace: 'bot' });
  // Checked before the bot, because the bot may be missing during loading as well. In the reverse
  // order the tab would be blank instead of showing the placeholder.
  if (loading) return <SpotGridDetailsLoader section="profit" />;
  if (!bot) return null;

  const { pair, isActive } = bot;
  // The quote currency is the unit of the profit, the investment and the total assets. The base
  // currency is needed only for the info text and for the last row, which lists the two amounts
  // separately.
  const [quote, base] = [pair.quoteCurrencyName(), pair.baseCurrencyName()];
  // Converted for the comparison, so a profit of "-1.5" gives "textError". The percentage, the
  // amount and the currency name share this colour.
  const color = colorOf(Number(bot.profit));
  return (
    <SvView style={GlobalStyles.gp4}>
      <KeyValue
        vertical
        yAlign="flex-start"
        label={text('details.totalProfit')}
        labelProps={TITLE}
        valueComponent={
          <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
            <SvText ltr {...CAPTION} color={color}>
              {`(${bot.profitPercentStr()})`}
            </SvText>
            <SvText ltr variant="subtitle1-bold" color={color}>
              {bot.profitStr()}
            </SvText>
            <SvText {...CAPTION} color={color}>
              {quote}
            </SvText>
          </SvView>
        }
      />
      <KeyValue
        label={text('details.apr')}
        labelProps={CAPTION}
        value={bot.aprStr()}
        valueProps={{ ...CAPTION, ltr: true, color: colorOf(bot.apr) }}
      />
      <KeyValue
        label={text('details.totalInvestment')}
        labelProps={CAPTION}
        value={`${bot.entryInvestingStr()} ${quote}`}
        valueProps={CAPTION}
      />
      <KeyValue
        label={text(isActive ? 'details.currentAsset' : 'details.stoppedAsset')}
        labelProps={{ ...CAPTION, color: 'textPrimary' }}
        info={text(`details.info.asset.${isActive ? 'active' : 'history'}`, { quote, base })}
        infoType="modal"
        valueComponent={
          <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp1]}>
            <ApproximateIcon {...CAPTION} />
            <SvText {...CAPTION}>{`${bot.totalInvestingStr()} ${quote}`}</SvText>
          </SvView>
        }
      />
      <SvText {...CAPTION} color="textSecondary" textAlign="right">
        {`${bot.quoteInvestmentStr()} ${quote} + ${bot.baseInvestmentStr()} ${base}`}
      </SvText>
    </SvView>
  );
};
