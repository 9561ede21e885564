/*
 * Shows one account as a card: name, id, email, phone number and verification level. The active
 * account gets a status mark; any other gets two buttons, one to remove it and one to sign in with
 * it. The card keeps no state of its own and only passes the username to the parent's callbacks.
 */
import { UserIcon } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvIcon, SvStatus, SvText, SvView } from '#/kit';
import type { UserAccount } from '#/models/user';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Half of it is the corner radius, which makes the badge a circle. The icon of 20 leaves 6 on each
 * side.
 */
const BADGE_SIZE = 32;

type DetailProps = { icon: string; value: string; ltr?: boolean; forceEn?: boolean };

/**
 * One row with an icon in a round badge and a value beside it. The value may shrink, so that a
 * long email address stays within the card. Callers must replace a missing value themselves.
 */
const Detail = ({ icon, value, ltr, forceEn }: DetailProps) => {
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <SvView
        center
        style={{
          width: BADGE_SIZE,
          height: BADGE_SIZE,
          borderRadius: BADGE_SIZE / 2,
          backgroundColor: colors.background,
        }}
      >
        <SvIcon name={icon} size={20} />
      </SvView>
      <SvText color="textSecondary" ltr={ltr} forceEn={forceEn} style={GlobalStyles.flexShrink}>
        {value}
      </SvText>
    </SvView>
  );
};

type AccountCardProps = {
  account: UserAccount;
  /** True for the account that is signed in. */
  isActive: boolean;
  /**
   * Called by the login button, which only inactive accounts have.
   */
  onChange: (username: string) => void;
  removeUser: (username: string) => void;
};

/**
 * Missing contact details and ids appear as `--`. The fallback uses `||`, so an empty string is
 * replaced too, which `??` would leave blank.
 */
export const AccountCard = ({ account, isActive, onChange, removeUser }: AccountCardProps) => {
  const text = useText({ namespace: ['accountManagement', 'home', 'security'] });
  const { username, user, kycStatus } = account;
  // `authLevelText` is a method, so `kycStatus` must be a model object; plain data parsed from
  // JSON would throw here. Its result becomes part of the text key, so each level it can return
  // needs a text under `kyc.`.
  const level = text(`kyc.${kycStatus.authLevelText()}`, { isCommon: true });

  return (
    <SvCard variant="outlined" testID={`account-${user.sId}`} style={GlobalStyles.gp4}>
      <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp2]}>
        <UserIcon size="md" iconSize={28} />
        <SvText variant="body1-medium" color="textTitle" textAlign="center">
          {user.name}
        </SvText>
        <SvText variant="body1-medium" color="textSecondary" textAlign="center">
          {/* The id stands at the end in both languages, and always has Latin digits. */}
          {text('sId', { id: '' })}
          <SvText forceEn variant="body1-medium" color="textSecondary">
            {user.sId || '--'}
          </SvText>
        </SvText>
        {isActive ? <SvStatus variant="success" size="sm" message={text('current')} /> : null}
      </SvView>
      <SvView style={GlobalStyles.gp2}>
        <Detail icon="mail_Fill" ltr forceEn value={user.email || '--'} />
        <Detail icon="call_Fill" ltr value={user.cellNumber || '--'} />
        <Detail icon="face_Fill" value={`${text('authLevel')}: ${level}`} />
      </SvView>
      {isActive ? null : (
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
          <SvButton2
            variant="outlined"
            color="secondary"
            style={GlobalStyles.flex1}
            onPress={() => removeUser(username)}
          >
            {text('remove')}
          </SvButton2>
          <SvButton2 style={GlobalStyles.flex1} onPress={() => onChange(username)}>
            {text('title.login', { isCommon: true })}
          </SvButton2>
        </SvView>
      )}
    </SvCard>
  );
};
