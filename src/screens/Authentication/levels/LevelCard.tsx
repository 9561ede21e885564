/*
 * Renders one verification level as a collapsible card, and provides the accessibility heading
 * that LegalCard uses too. The look follows from comparing level.id with activeLevel: lower ids
 * are done, the equal one is current and may show a refusal and a button, and higher ones are
 * still ahead. LevelCard owns the open state; the header only displays it and reports presses.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { AuthAccesses, AuthActionButton } from '#/components';
import { useRefusalReason } from '#/data/person/useKYC';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import {
  SvCard,
  SvCollapse,
  SvDivider,
  SvHint,
  SvIcon,
  SvPressable,
  SvStatus,
  SvText,
  SvView,
} from '#/kit';
import type { KYCLevel } from '#/models/kycLevel';
import type { KYCStatus } from '#/models/kycStatus';
import { GlobalStyles } from '#/theme/globalStyles';

type LevelProps = { level: KYCLevel; status: KYCStatus; activeLevel: number };

const REGISTRATION = 1;
const PRO = 3;

/** Heading above the deposits and withdrawals that a level unlocks. */
export const AccessibilityTitle = () => {
  const text = useText({ namespace: 'kyc' });
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <SvText variant="body2-medium">{`${text('accessibility')}:`}</SvText>
      <SvView style={GlobalStyles.flex}>
        <SvDivider />
      </SvView>
    </SvView>
  );
};

const LevelStatus = ({ level, status, activeLevel }: LevelProps) => {
  const text = useText({ namespace: 'kyc' });
  // With activeLevel 3, levels 1 and 2 are done, and level 3 has a badge only after a rejection.
  // The rejection belongs to the status as a whole, so the id check below is what keeps it off the
  // other cards.
  if (level.id < activeLevel) {
    return <SvStatus variant="success" size="sm" enableIcon message={text('status.done')} />;
  }
  return level.id === activeLevel && status.isRejected ? (
    <SvStatus variant="error" size="sm" enableIcon message={text('status.rejected')} />
  ) : null;
};

const LevelCardHeader = ({
  isOpen,
  onPress,
  ...levelProps
}: LevelProps & { isOpen: boolean; onPress: () => void }) => {
  const text = useText();
  const { level, activeLevel } = levelProps;
  return (
    <SvPressable
      aria-expanded={isOpen}
      hitSlop={12}
      onPress={onPress}
      style={GlobalStyles.flexRowBetween}
    >
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
        <SvText
          variant="body1-medium"
          color={level.id === activeLevel ? 'textMain' : 'textPrimary'}
        >
          {level.id === REGISTRATION ? text('register', { isCommon: true }) : level.title.text}
        </SvText>
        <LevelStatus {...levelProps} />
      </SvView>
      <SvIcon name={isOpen ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} />
    </SvPressable>
  );
};

const Refusal = (): ReactNode => {
  // Because this is a component of its own, the hook runs only while LevelCard mounts it, that is
  // for an active level with a rejected status. An empty reason shows nothing.
  const reason = useRefusalReason();
  return reason ? (
    <SvHint variant="error" iconSize={18} textProps={{ variant: 'body2-regular' }}>
      {reason}
    </SvHint>
  ) : null;
};

/** A verification level: requirements, what it unlocks and, for the next level, a start button. */
export const LevelCard = (props: LevelProps) => {
  const { level, status, activeLevel } = props;
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  const isActive = level.id === activeLevel;
  // useState reads isActive only on mount, so the effect below applies later changes: when
  // activeLevel goes from 2 to 3, card 2 closes and card 3 opens. A press on the header touches
  // neither dependency, so the user's choice lasts until one of them changes.
  const [isOpen, setIsOpen] = useState(isActive);
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetched levels also reset which card is expanded
  useEffect(() => setIsOpen(isActive), [level, activeLevel]);

  // A rejection colours only the active card; the others keep the neutral border.
  const border = isActive ? (status.isRejected ? 'error' : 'primary') : 'border';
  // The id is part of the translation key: level 2 reads description.2, so a new level needs an
  // entry of its own.
  const description: string = `description.${level.id}`;
  // The PRO hint sits outside SvCollapse, so it stays visible on a closed card. It disappears as
  // soon as either isAuthenticated() or completedKYC is true.
  return (
    <SvCard variant="outlined" style={{ borderColor: colors[border] }}>
      <LevelCardHeader {...props} isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
      <SvCollapse open={isOpen} style={[GlobalStyles.gp4, GlobalStyles.pt4]}>
        <SvText color={isActive ? 'textPrimary' : 'textSecondary'}>{text(description)}</SvText>
        {isActive && status.isRejected ? <Refusal /> : null}
        <AccessibilityTitle />
        <AuthAccesses accesses={level.accesses} levelId={level.id} disableImage={!isOpen} />
        {isActive ? <AuthActionButton levelId={level.id} status={status} /> : null}
      </SvCollapse>
      {level.id === PRO && !status.isAuthenticated() && !status.completedKYC ? (
        <SvHint iconSize={18} textProps={{ variant: 'body2-regular' }} style={GlobalStyles.mt4}>
          {text('proLevelHint')}
        </SvHint>
      ) : null}
    </SvCard>
  );
};
