/*
 * Shows the `domainAlert` text as secondary text, with the marked part of the sentence in bold.
 */
import { SvText } from '#/kit';
import { RichText } from '#/locales/RichText';

export const DomainSecurityAlert = () => (
  <SvText color="textSecondary">
    <RichText
      ns="auth"
      i18nKey="domainAlert"
      components={[<SvText key="domain" variant="body2-bold" color="textSecondary" />]}
    />
  </SvText>
);
