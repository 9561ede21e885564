/*
 * Draws one bot account as a card with its type, short id, balances, total and profit. The account
 * arrives with its profit already joined, so nothing is loaded for the bot here. Each amount in
 * rial goes through useQuoteFund to get its value and symbol. The card and its arrow button share
 * one handler that opens the bot's details.
 */
import { ScrollView } from 'react-native';
import { ArrowButton, CoinAvatar, DashLine, KeyValue, PrivateText } from '#/components';
import { useCurrency } from '#/data/markets/currencies';
import { useQuoteFund } from '#/data/money/quoteFund';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvDivider, SvPressable, SvText, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import type { UserFundBot, WalletBotType } from './userFundBot';

/**
 * The most the box of balances may take. An account with more of them scrolls inside its card, so
 * one bot can't fill the list.
 */
const BOX_HEIGHT = 130;

type BotBalanceProps = { balance: UserFund; isLast: boolean };

/**
 * Shows the amount in its own currency, and below it the same balance converted from its rial
 * equivalent. The dashed line separates balances, so the last one goes without: three balances get
 * two lines.
 */
const BotBalance = ({ balance, isLast }: BotBalanceProps) => {
  const currency = useCurrency(balance.currencyId);
  const { value, symbol } = useQuoteFund(balance.rialEq, true, false);
  return (
    <>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.py2, GlobalStyles.gp2]}>
        <CoinAvatar variant="quaternary" currency={currency} />
        <SvView style={[GlobalStyles.alignItemsEnd, GlobalStyles.flexShrink]}>
          <PrivateText ltr variant="body2-medium">
            {balance.totalStr()}
          </PrivateText>
          <PrivateText ltr variant="caption-regular" color="textSecondary">
            {`${value} ${symbol}`}
          </PrivateText>
        </SvView>
      </SvView>
      {isLast ? null : <DashLine />}
    </>
  );
};

/**
 * The total is shown for every account, the profit only if it isn't 0.
 */
const BotInfo = ({ userFundBot }: { userFundBot: UserFundBot }) => {
  const text = useText({ namespace: 'wallet' });
  const { value, symbol } = useQuoteFund(userFundBot.total, true, false);
  // Undefined for a profit of 0, which is also what an account gets when no running bot matches
  // it. The line is then left out, so a stopped bot doesn't show a percentage it doesn't have.
  const profitColor = userFundBot.profitColor();
  return (
    <>
      <KeyValue
        privateText
        label={`${text('bot.botFund')}:`}
        value={`${value} ${symbol}`}
        valueProps={{ variant: 'body2-medium', ltr: true }}
      />
      {profitColor ? (
        <KeyValue
          privateText
          label={`${text('bot.botProfit')}:`}
          value={userFundBot.profitPercentStr()}
          valueProps={{ variant: 'body2-medium', color: profitColor, ltr: true }}
        />
      ) : null}
    </>
  );
};

type WalletItemDetailsProps = { userFundBot: UserFundBot; onOpen: () => void };

/**
 * The box scrolls inside a list that scrolls too, which Android allows only with
 * nestedScrollEnabled. With flexGrow at 0 it stays as low as its content when there are few
 * balances. Rows are keyed by currency, so an account should hold each currency once.
 */
const WalletItemDetails = ({ userFundBot, onOpen }: WalletItemDetailsProps) => {
  const text = useText({ namespace: 'wallet' });
  const { colors } = useAppTheme();
  // The name is the bot's type, set by UserFundBot from the account's metadata, so it can complete
  // a translation key such as bot.types.martingale.
  const { name, balances } = userFundBot;
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp3}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
          <SvText variant="body1-medium">{text(`bot.types.${name as WalletBotType}`)}</SvText>
          <SvDivider orientation="vertical" size={12} color="border" />
          <SvText ltr variant="body2-regular" color="textSecondary" numberOfLines={1}>
            {userFundBot.shortId()}
          </SvText>
        </SvView>
        <ArrowButton onPress={onOpen}>{text('bot.viewBot')}</ArrowButton>
      </SvView>
      <ScrollView
        nestedScrollEnabled
        style={[
          GlobalStyles.radius4,
          { flexGrow: 0, maxHeight: BOX_HEIGHT, backgroundColor: colors.background },
        ]}
        contentContainerStyle={GlobalStyles.px3}
      >
        {balances.map((balance, index) => (
          <BotBalance
            key={balance.currencyId}
            balance={balance}
            isLast={index === balances.length - 1}
          />
        ))}
      </ScrollView>
      <BotInfo userFundBot={userFundBot} />
    </SvCard>
  );
};

export const WalletItem = ({ userFundBot }: { userFundBot: UserFundBot }) => {
  const { navigate } = useAppNavigation();
  const { name, botId } = userFundBot;
  // The cast holds for rows from botFundsOf, which keeps only accounts whose type equals the
  // selected one.
  const open = () => navigate('BOT_DETAILS', { type: name as WalletBotType, id: botId });
  return (
    <SvPressable touchable testID={`bot-fund-${botId}`} onPress={open} style={GlobalStyles.px4}>
      <WalletItemDetails userFundBot={userFundBot} onOpen={open} />
    </SvPressable>
  );
};
