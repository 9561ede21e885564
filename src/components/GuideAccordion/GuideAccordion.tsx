/*
 * Renders a guide as a collapsible card, with a title and a list of items that all come from the
 * translations. The caller names the guide by its key and states how many items it has; nothing
 * here checks that number against the translations.
 */
import { I18_NAMESPACES, type I18NamespaceKey } from '#/constants/keys';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvListItem, SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';

type GuideAccordionProps = {
  /** `type` and `tab` form the translation key of the guide. */
  type: string;
  tab: string;
  /** The number of items in the guide. */
  count: number;
  openDefault?: boolean;
  /**
   * A key of `I18_NAMESPACES`, not the namespace itself. Title and items are both read from the
   * namespace found under it.
   */
  ns?: I18NamespaceKey;
  /**
   * `simple` items get extra vertical padding. The index is passed on for both variants.
   */
  listVariant?: 'simple' | 'numeric';
};

const BOLD = [<SvText key="bold" variant="subtitle2-bold" />];

export const GuideAccordion = ({
  type,
  tab,
  count,
  openDefault,
  ns = 'DEPOSIT',
  listVariant = 'simple',
}: GuideAccordionProps) => {
  const namespace = I18_NAMESPACES[ns];
  const text = useText({ namespace });
  // With type `crypto`, tab `network` and a count of 3, the title is `crypto.network.title` and
  // the items are `crypto.network.1` to `crypto.network.3`. The numbering starts at 1, so an item
  // 0 would not be shown.
  const path: string = `${type}.${tab}`;
  return (
    <SvCard bgColor="backgroundPaper" topRounded bottomRounded>
      <SvAccordion
        openDefault={openDefault}
        headerSlot={
          <SvText variant="body2-medium" color="textTitle" style={GlobalStyles.flexShrink}>
            {text(`${path}.title`)}
          </SvText>
        }
        wrapperStyle={[GlobalStyles.w100, GlobalStyles.gp2]}
      >
        {Array.from({ length: count }, (_, i) => i + 1).map((n) => (
          <SvListItem
            key={n}
            variant={listVariant}
            index={n}
            title={
              <SvText
                variant="subtitle2-regular"
                style={listVariant === 'simple' && GlobalStyles.py1}
              >
                <RichText ns={namespace} i18nKey={`${path}.${n}`} components={BOLD} />
              </SvText>
            }
          />
        ))}
      </SvAccordion>
    </SvCard>
  );
};
