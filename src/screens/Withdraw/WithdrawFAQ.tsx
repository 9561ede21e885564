/*
 * Lists links to questions on the website that fit the current kind of withdrawal. The table is
 * fixed at load time, and the component only picks one of its lists from the withdraw context.
 */
import { HELP_URL, MARKETS_URL } from '#/constants/env';
import { useText } from '#/data/ui/useText';
import { SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { useWithdrawContext } from './WithdrawProvider';

/**
 * Joined without a separator, so HELP_URL has to end with a slash.
 */
const RIAL_HELP = `${HELP_URL}rial-deposit-and-withdrawal/`;
const CRYPTO_HELP = `${HELP_URL}cryptocurrency-deposit-and-withdrawal/`;

/**
 * The type parameter and `as const` keep each key a literal such as 'commodity.gold.1' instead of
 * a plain string. All three links of a metal lead to the same section of its market page.
 */
const onMarketPage = <Kind extends 'gold' | 'silver'>(kind: Kind) =>
  ([1, 2, 3] as const).map((number) => ({
    key: `commodity.${kind}.${number}` as const,
    link: `${MARKETS_URL(kind)}#faq`,
  }));

/**
 * Each key is also a translation key under `faqList`, so a new question needs a text there too.
 */
const QUESTIONS = {
  rial: [
    { key: 'rial.1', link: `${RIAL_HELP}#withdrawal-not-completed` },
    { key: 'rial.2', link: `${RIAL_HELP}#rial-deposit-withdrawal-limit` },
  ],
  crypto: [
    { key: 'crypto.1', link: `${CRYPTO_HELP}#review-crypto-withdrawal-process` },
    { key: 'crypto.3', link: `${CRYPTO_HELP}#minimum-crypto-withdrawal` },
  ],
  gold: onMarketPage('gold'),
  silver: onMarketPage('silver'),
} as const;

/** Links to frequently asked questions on the website. */
export const WithdrawFAQ = () => {
  const text = useText({ namespace: 'withdraw' });
  const { cryptoWithdrawType, commodityCurrency } = useWithdrawContext();
  // The metal goes first because silver also has the withdrawal type 'gold'; looking up by type
  // alone would show the questions on gold.
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvText variant="body2-bold">{text('faq')}</SvText>
      {QUESTIONS[commodityCurrency ?? cryptoWithdrawType].map(({ key, link }) => (
        <SvPressable
          key={key}
          touchable
          role="link"
          hitSlop={6}
          style={GlobalStyles.alignSelfStart}
          onPress={() => void DeviceFunction.openLink(link)}
        >
          <SvText variant="subtitle2-regular" style={{ textDecorationLine: 'underline' }}>
            {text(`faqList.${key}`)}
          </SvText>
        </SvPressable>
      ))}
    </SvView>
  );
};
