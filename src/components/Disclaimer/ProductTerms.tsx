/*
 * Lists the terms of one product as bullet points taken from the `tutorial` translations. The
 * number of points is not fixed in the code but follows from the keys found there, and a product
 * without any gets a link to the general terms.
 */
import { TERMS_URL } from '#/constants/env';
import { numericKeys, useText } from '#/data/ui/useText';
import { SvIcon, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

const BOLD = [<SvText key="bold" variant="body2-bold" />];

/** Link to the general terms, for products without terms of their own. */
const GeneralTerms = () => (
  <SvText role="link" color="textMain" onPress={() => DeviceFunction.openLink(TERMS_URL)}>
    {useText()('rulesAndDisclaimer')}
  </SvText>
);

export const ProductTerms = ({ product }: { product: string }) => {
  const text = useText({ namespace: 'tutorial' });
  const key = `${product}.terms`;
  // `returnObjects` asks for the whole group below the key instead of a single string. For
  // `spot-grid`, item 1 is then read from `spot-grid.terms.1`.
  const numbers = numericKeys(text(key, { ns: 'tutorial', returnObjects: true }));
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvText role="heading" variant="body1-bold" color="textTitle">
        {text('terms2')}
      </SvText>
      {numbers.map((number) => (
        <SvView key={number} style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
          <SvIcon name="circle_Fill" size={6} iconColor="main2" style={{ marginTop: 8 }} />
          <SvText variant="body2-regular" style={GlobalStyles.flexShrink}>
            <RichText ns="tutorial" i18nKey={`${key}.${number}`} components={BOLD} />
          </SvText>
        </SvView>
      ))}
      {numbers.length === 0 ? <GeneralTerms /> : null}
    </SvView>
  );
};
