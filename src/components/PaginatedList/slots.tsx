import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvImage, SvLoader, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const COLUMN = [
  GlobalStyles.justifyContentCenter,
  GlobalStyles.alignItemsCenter,
  GlobalStyles.p4,
  GlobalStyles.gp4,
  { minHeight: 220, marginTop: 48 },
];

export const PaginatedListEmpty = ({ text }: { text?: string }) => {
  const t = useText();
  return (
    <SvView style={COLUMN}>
      <SvImage source={IMAGE_SRC.EMPTY_STATE} width={88} height={86} />
      <SvText variant="body1-regular" color="textSecondary" textAlign="center">
        {text || t('nothingFound')}
      </SvText>
    </SvView>
  );
};

/** Shown if the list could not be loaded: it must not look like an empty list. */
export const PaginatedListFailed = ({
  text,
  onRetry,
}: {
  text?: string;
  onRetry: () => unknown;
}) => {
  const t = useText();
  return (
    <SvView role="alert" style={COLUMN}>
      <SvText variant="body1-regular" color="textSecondary" textAlign="center">
        {text ?? t('messages.listNotLoaded')}
      </SvText>
      <SvButton2 variant="outlined" size="sm" icon="refresh" withPaddingX onPress={() => onRetry()}>
        {t('buttons.retry')}
      </SvButton2>
    </SvView>
  );
};

/** Shown below the rows while there are more pages. */
export const PaginatedListFooter = () => <SvLoader />;

/** Shown below the loaded rows if the next page could not be loaded. */
export const PaginatedListMoreFailed = ({ onRetry }: { onRetry?: () => unknown }) => {
  const t = useText();
  return (
    <SvButton2 variant="text" size="sm" icon="refresh" onPress={() => onRetry?.()}>
      {t('buttons.retry')}
    </SvButton2>
  );
};

export const PaginatedListNoMoreRecords = () => (
  <SvText variant="subtitle2-regular" color="textSecondary">
    {useText()('messages.noMoreRecords')}
  </SvText>
);
