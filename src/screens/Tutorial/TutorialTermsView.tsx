/*
 * Shows the product's terms in a scroll view that fills the tab.
 */
import { ProductTerms } from '#/components';
import { SvScrollView } from '#/kit';

export const TutorialTermsView = ({ product }: { product: string }) => (
  <SvScrollView fullscreen bottomSafe>
    <ProductTerms product={product} />
  </SvScrollView>
);
