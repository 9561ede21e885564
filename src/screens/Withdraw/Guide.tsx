/*
 * Prints a numbered guide under a bold heading. The steps come from the translations, where the
 * guide's name and the step's name form the key, for example "currencyGuide.tipOne".
 */
import { useText } from '#/data/ui/useText';
import { SvListItem, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The same four names are used for every guide, so a guide needs a text for each of them.
 */
const STEPS = ['tipOne', 'tipTwo', 'tipThree', 'tipFour'] as const;
const BOLD = [<SvText key="bold" variant="subtitle2-bold" />];

type GuideProps = {
  /** Translation key of the steps. */
  guide: 'currencyGuide' | 'internalGuide' | 'commodityGuide.gold' | 'commodityGuide.silver';
  /**
   * Replaces the general heading; the colon is added to either, so leave it out here.
   */
  title?: string;
};

/** The four steps of a withdrawal. */
export const Guide = ({ guide, title }: GuideProps) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvText variant="body2-bold">{`${title ?? text('guide')}:`}</SvText>
      {STEPS.map((step, i) => (
        <SvListItem
          key={step}
          variant="numeric"
          index={i + 1}
          title={
            <SvText variant="subtitle2-regular" style={{ maxWidth: '90%' }}>
              <RichText ns="withdraw" i18nKey={`${guide}.${step}`} components={BOLD} />
            </SvText>
          }
        />
      ))}
    </SvView>
  );
};
