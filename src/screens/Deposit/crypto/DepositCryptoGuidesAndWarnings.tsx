/*
 * Shows the warnings for a crypto deposit and, below them, the general guides. The warnings belong
 * to the selected network and vanish without one, while the guides remain. Network tips come
 * first, then the contract if the network has one, then the fixed texts.
 */
import { GuideAccordion, NetworkTips } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { useDepositCryptoContext } from './DepositCryptoProvider';

/**
 * Passed to `RichText` as an array, so the order has to fit the markup of the `warnings.contract`
 * text.
 */
const CONTRACT = [
  <SvText key="end" ltr forceEn variant="caption-bold" />,
  <SvText key="name" variant="caption-bold" />,
];

const DepositCryptoWarnings = () => {
  const text = useText({ namespace: 'deposit' });
  const { selectedNetwork: network, networkTips = [] } = useDepositCryptoContext();
  if (!network) return null;
  // Without a tag the first entry is false and is skipped below, leaving two warnings instead of
  // three. Each text is also its React key, so no two may be the same.
  const warnings = [
    network.hasTag && text('warnings.crypto.1', { network: network.name }),
    text('warnings.crypto.2'),
    text('warnings.crypto.3'),
  ];
  return (
    <SvView>
      <SvText variant="body2-bold">{text('warning')}</SvText>
      <NetworkTips networkTips={networkTips} />
      {network.contract ? (
        <SvListItem
          variant="simple"
          title={
            <SvText variant="caption-regular" style={GlobalStyles.py1}>
              <RichText
                ns="withdraw"
                i18nKey="warnings.contract"
                values={{ contract: network.contractStr }}
                components={CONTRACT}
              />
            </SvText>
          }
        />
      ) : null}
      {warnings.map((warning) =>
        warning ? (
          <SvListItem
            key={warning}
            variant="simple"
            title={warning}
            titleVariant="caption-regular"
          />
        ) : null,
      )}
    </SvView>
  );
};

export const DepositCryptoGuidesAndWarnings = () => (
  <SvView style={GlobalStyles.gp4}>
    <DepositCryptoWarnings />
    <GuideAccordion type="guides" tab="crypto" count={3} />
  </SvView>
);
