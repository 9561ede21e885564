/*
 * Renders the heading of the levels screen in two forms, one for a person's verification level and
 * one for a company's legal status. Both build on Title, which puts a bold line above a secondary
 * description, and both read the kyc namespace. The company heading renders nothing unless the
 * user is legal.
 */
import type { ReactNode } from 'react';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import type { KYCStatus } from '#/models/kycStatus';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The key is needed because the element sits in an array. At module level the array keeps the same
 * reference on every render.
 */
const MARKED = [<SvText key="marked" variant="subtitle1-bold" color="textMain" />];

const Title = ({ children, description }: { children: ReactNode; description: string }) => (
  <SvView style={GlobalStyles.gp1}>
    <SvText variant="subtitle1-bold" color="textTitle">
      {children}
    </SvText>
    <SvText color="textSecondary">{description}</SvText>
  </SvView>
);

/** The user's verification level, with a short explanation. */
export const AuthenticationTitle = ({ status }: { status: KYCStatus }) => {
  const text = useText({ namespace: 'kyc' });
  return (
    <Title description={text(status.completedKYC ? 'levels.completed' : 'levels.description')}>
      <RichText
        ns="kyc"
        i18nKey="levels.title"
        values={{ level: text(`levels.${status.authLevelText()}`) }}
        components={MARKED}
      />
    </Title>
  );
};

const SHOWN_STATES = ['PENDING', 'REJECTED', 'VERIFIED'] as const;

export const AuthenticationLegalTitle = () => {
  const text = useText({ namespace: 'kyc' });
  const { user } = useUser();
  if (!user?.isLegal) return null;
  // A status outside the list, or none at all, becomes 'REGISTERED': a missing legalStatus reads
  // legal.REGISTERED.t and legal.REGISTERED.d. Since find returns one of the listed literals, the
  // translation keys keep a narrow type.
  const state = SHOWN_STATES.find((one) => one === user.legalStatus) ?? 'REGISTERED';
  return (
    <Title description={text(`legal.${state}.d`)}>
      <RichText ns="kyc" i18nKey={`legal.${state}.t`} components={MARKED} />
    </Title>
  );
};
