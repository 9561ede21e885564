import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PrivateText } from '#/components/PrivateText/PrivateText';
import { ApproximateIcon } from '#/components/ValueSymbolText/ApproximateIcon';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import { PrivacyModeIcon } from './PrivacyModeIcon';
import { SelectQuote } from './SelectQuote';
import { ValuePrice } from './ValuePrice';

const TITLE_HEIGHT = 30;
const VALUE_HEIGHT = 42;

type WalletOverviewProps = {
  title?: string;
  titleVariant?: TextVariant;
  /** Content at the end of the title's row. */
  titleEndComponent?: ReactNode;
  /** The total in rial. */
  value?: number;
  /** The total is unknown. */
  error?: boolean;
  loading?: boolean;
  /** Replaces the value. */
  valueComponent?: ReactNode;
  valueVariant?: TextVariant;
  valueStyle?: StyleProp<ViewStyle>;
  /** Props for the text of the value, not of the title. */
  titleProps?: Partial<SvTextProps>;
  /** Shows the unit beside the value. */
  showQuote?: boolean;
  /** Shows the value in rial, whatever unit the user has selected. */
  showRialValue?: boolean;
  showQuoteSelect?: boolean;
  variant?: 'solid' | 'outlined';
  /** A translation key of the `common` namespace, or a symbol. */
  valuePostfixText?: string;
  /** The approximate value in another unit. Only shown if `showQuoteSelect` is false. */
  secondValue?: ReactNode;
  secondValueProps?: Partial<SvTextProps>;
  style?: StyleProp<ViewStyle>;
};

/** The total of a wallet, with a button that hides all amounts and a picker for their unit. */
export const WalletOverview = ({
  title,
  titleVariant = 'subtitle1-regular',
  titleEndComponent,
  value = 0,
  error = false,
  loading = false,
  valueComponent,
  valueVariant = 'h3-bold',
  valueStyle,
  titleProps,
  showQuote = false,
  showRialValue = false,
  showQuoteSelect = true,
  variant = showQuote ? 'solid' : 'outlined',
  valuePostfixText,
  secondValue,
  secondValueProps,
  style,
}: WalletOverviewProps) => {
  const text = useText() as (key: string) => string;
  return (
    <SvView style={style}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, { height: TITLE_HEIGHT }]}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1, GlobalStyles.flexShrink]}>
          <SvText fitView variant={titleVariant} style={GlobalStyles.flexShrink}>
            {title}
          </SvText>
          <PrivacyModeIcon />
        </SvView>
        {titleEndComponent}
      </SvView>
      <SvView
        style={[
          GlobalStyles.flexRowStart,
          GlobalStyles.gp3,
          { minHeight: VALUE_HEIGHT },
          valueStyle,
        ]}
      >
        {loading ? (
          <SvShimmer width={130} height={VALUE_HEIGHT} />
        ) : (
          <PrivateText isView variant={valueVariant} lineHeight={VALUE_HEIGHT}>
            {valueComponent ?? (
              <ValuePrice
                rialEq={value}
                error={error}
                showQuote={showQuote}
                showRialValue={showRialValue}
                titleProps={titleProps}
                titleVariant={valueVariant}
              />
            )}
          </PrivateText>
        )}
        {showQuoteSelect ? <SelectQuote variant={variant} /> : null}
        {valuePostfixText ? (
          <PrivateText variant="subtitle1-medium">{text(valuePostfixText)}</PrivateText>
        ) : null}
      </SvView>
      {!showQuoteSelect && secondValue ? (
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
          <ApproximateIcon color="textSecondary" />
          <PrivateText ltr variant="body1-regular" color="textSecondary" {...secondValueProps}>
            {secondValue}
          </PrivateText>
        </SvView>
      ) : null}
    </SvView>
  );
};
