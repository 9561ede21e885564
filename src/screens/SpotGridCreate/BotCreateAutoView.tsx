/*
 * Shows the automatic setup of a spot grid bot: the proposed parameters, followed by the
 * investment section. All data comes from useSpotGridCreateContext, whose form holds the
 * parameters, so this code only watches the fields and draws them. BotCreateFormWrapper surrounds
 * both parts and gets the loading state, the result of the market check and the retry handler.
 */
import { Controller, useWatch } from 'react-hook-form';
import { KeyValue, TrendingChanges } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvCard, SvCollapse, SvDivider, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { BotCreateInvestmentView } from './BotCreateInvestmentView';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import {
  BotCreateFormWrapper,
  BotCreateTitle,
  HuntingPriceActivator,
  PerGridProfit,
} from './sections';

/** The parameters proposed by the server. The user can only switch price tracking on or off. */
const BotCreateAutoAutoParameters = () => {
  const text = useText({ namespace: 'bot' });
  const { control, pair, parametersLoading } = useSpotGridCreateContext();
  // Subscribes to the form, so the view is drawn again when proposed values arrive or price
  // tracking is switched. Reading the values once would leave the old ones on screen.
  const [price, gridNumber, huntingPrice] = useWatch({
    control,
    name: ['price', 'gridNumber', 'huntingPrice'],
  });
  // Draws one tracking limit as a signed change. The form holds both limits without a direction,
  // so the caller negates the lower one: an upper limit of 5 is passed as 5, a lower limit of 3 as
  // -3.
  const limit = (label: 'upperHuntingPrice' | 'lowerHuntingPrice', changes: number) => (
    <KeyValue
      label={text(`create.form.${label}`)}
      loading={parametersLoading}
      valueComponent={<TrendingChanges highlight transparent changes={changes} />}
    />
  );
  // The values share `parametersLoading`, so they switch to their loading state together. A grid
  // number of 0 or an empty one is shown as EMPTY_STRING. The activator writes
  // `huntingPrice.active` to the form, and the watched copy of that field opens or closes the
  // block with the two limits. The quote currency's name is left out while there is no pair.
  return (
    <SvView style={GlobalStyles.gp4}>
      <BotCreateTitle index={1} description={text('create.info.parameters')}>
        {text('create.form.parameters')}
      </BotCreateTitle>
      <SvCard bgColor="background" topRounded bottomRounded style={{ minHeight: 70 }}>
        <KeyValue
          vertical
          gap={3}
          label={text('create.form.priceRange')}
          info={text('create.info.priceRange')}
          infoType="modal"
          loading={parametersLoading}
          valueComponent={
            <SvText textAlign="center">
              <SvText variant="body2-bold">{addComma(price.low)}</SvText>
              {` ${text('create.form.to')} `}
              <SvText variant="body2-bold">{addComma(price.up)}</SvText>
              {` ${pair?.quoteCurrencyName() ?? ''}`}
            </SvText>
          }
        />
      </SvCard>
      <KeyValue
        label={text('create.form.gridNumber')}
        info={text('create.info.gridNumber')}
        infoType="modal"
        loading={parametersLoading}
        value={gridNumber || EMPTY_STRING}
      />
      <PerGridProfit loading={parametersLoading} />
      <Controller
        control={control}
        name="huntingPrice.active"
        render={({ field }) => (
          <HuntingPriceActivator value={field.value} onChange={field.onChange} />
        )}
      />
      <SvCollapse open={huntingPrice.active} style={GlobalStyles.gp4}>
        {limit('upperHuntingPrice', Number(huntingPrice.up))}
        {limit('lowerHuntingPrice', -Number(huntingPrice.low))}
      </SvCollapse>
      <SvDivider />
    </SvView>
  );
};

export const BotCreateAutoView = () => {
  // This loading state concerns the check whether the market is active. It is separate from
  // `parametersLoading`, which covers only the values inside the form.
  const { marketActiveLoading, marketActiveData, onRetryMarketActive } = useSpotGridCreateContext();
  return (
    <BotCreateFormWrapper
      isLoading={marketActiveLoading}
      isActive={marketActiveData}
      onRetry={onRetryMarketActive}
    >
      <BotCreateAutoAutoParameters />
      <BotCreateInvestmentView />
    </BotCreateFormWrapper>
  );
};
