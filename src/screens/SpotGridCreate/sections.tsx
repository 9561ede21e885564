/*
 * Provides the building blocks of the bot form: the wrapper that decides whether the form is
 * visible, the numbered section titles, the price tracking checkbox and the profit row. The
 * wrapper, title and checkbox get their state through props. The profit row reads its figures from
 * the screen's context and therefore has to be rendered inside the provider.
 */
import type { ReactNode } from 'react';
import { KeyValue, PaginatedListFailed } from '#/components';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvActivityIndicator, SvCheckbox, SvHint, SvText, SvView } from '#/kit';
import { InfoBottomSheet } from '#/kit/InfoSheet';
import { GlobalStyles } from '#/theme/globalStyles';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';

/**
 * Shared by the info icons of the titles and the checkbox, so that they stay the same size.
 */
const INFO_SIZE = 16;
/** The space below the last field, relative to the height of the footer. */
const FOOTER_SHARE = 1.3;

type BotCreateFormWrapperProps = {
  isLoading: boolean;
  /** Whether bots can run in the market; undefined while unknown. */
  isActive?: boolean;
  /**
   * Its presence is the sign that the check failed; leave it undefined otherwise, or the form
   * stays hidden behind the retry message.
   */
  onRetry?: () => unknown;
  children: ReactNode;
};

/** Shows the form, or a message if bots can't run in the market. */
export const BotCreateFormWrapper = ({
  isLoading,
  isActive,
  onRetry,
  children,
}: BotCreateFormWrapperProps) => {
  const text = useText({ namespace: 'bot' });
  const { footerSafeView } = useSafeArea();
  // The order of these checks matters. While loading, and after a failure, `isActive` is still
  // undefined, which the last check would report as an inactive market.
  if (isLoading) {
    return (
      <SvView center style={{ minHeight: 220 }}>
        <SvActivityIndicator />
      </SvView>
    );
  }
  if (onRetry) return <PaginatedListFailed text={text('create.notChecked')} onRetry={onRetry} />;
  // Only a true value lets the form through; undefined is treated like false at this point.
  if (!isActive) {
    return (
      <SvHint variant="error" description={text('create.inactive.description')}>
        {text('create.inactive.message')}
      </SvHint>
    );
  }
  // The footer lies over the end of the form, so the padding grows with it: a footer height of 60
  // gives 78. With less space the last field could be covered.
  return (
    <SvView style={[GlobalStyles.gp4, { paddingBottom: footerSafeView * FOOTER_SHARE }]}>
      {children}
    </SvView>
  );
};

type BotCreateTitleProps = {
  index: number;
  /**
   * Must be a plain string, because it is put into the heading's text and also used as the title
   * of the info sheet.
   */
  children: string;
  description?: string;
  /** Displayed at the end of the row. */
  action?: ReactNode;
};

/**
 * An `index` of 2 and the text "Price" give the heading "2- Price". The info icon appears only if
 * there is a description.
 */
export const BotCreateTitle = ({ index, children, description, action }: BotCreateTitleProps) => (
  <SvView style={GlobalStyles.flexRowBetween}>
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1, GlobalStyles.flexShrink]}>
      <SvText role="heading" variant="body2-regular" color="textTitle">
        {`${index}- ${children}`}
      </SvText>
      {description ? (
        <InfoBottomSheet
          size={INFO_SIZE}
          title={children}
          description={description}
          withNoticeButton
        />
      ) : null}
    </SvView>
    {action}
  </SvView>
);

type HuntingPriceActivatorProps = { value: boolean; onChange: (value: boolean) => void };

/**
 * The info icon sits beside the checkbox, not inside it, so opening the explanation doesn't switch
 * tracking.
 */
export const HuntingPriceActivator = ({ value, onChange }: HuntingPriceActivatorProps) => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
      <SvView>
        <SvCheckbox
          label={text('create.form.huntingPrice')}
          size={16}
          color="textTitle"
          value={value}
          onChange={onChange}
        />
      </SvView>
      <InfoBottomSheet
        size={INFO_SIZE}
        title={text('create.form.huntingPrice')}
        description={text('create.info.huntingPrice')}
        withNoticeButton
      />
    </SvView>
  );
};

/** The profit of each order, for the entered price range and number of orders. */
export const PerGridProfit = ({ loading }: { loading?: boolean }) => {
  const text = useText({ namespace: 'bot' });
  // The figures come from the context, whereas `loading` comes from the parent. The parent has to
  // set it while the figures are being fetched.
  const { minPerGridProfit, maxPerGridProfit } = useSpotGridCreateContext();
  return (
    <KeyValue
      label={text('create.form.perGridProfit')}
      info={text('create.info.perGridProfit')}
      infoType="modal"
      loading={loading}
      value={`${minPerGridProfit} - ${maxPerGridProfit}`}
      valueProps={{ ltr: true }}
    />
  );
};
