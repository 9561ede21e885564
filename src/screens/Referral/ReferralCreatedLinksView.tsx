/*
 * Lists the created referral links, one outlined card per link, under a heading with a button to
 * create another. Each card has a row of actions and a table of label and value pairs. The parent
 * owns the data: onRefresh is handed down to the create, make-default and delete controls and also
 * serves as the retry after a failed load.
 */
import { CopyCode, KeyValue, PaginatedListFailed } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus, SvText, SvView } from '#/kit';
import type { Referral } from '#/models/referral';
import { GlobalStyles } from '#/theme/globalStyles';
import { percentText } from '#/utils/numberUtils';
import { CreateCode } from './CreateCode';
import { DeleteLink } from './DeleteLink';
import { MakeDefault } from './MakeDefault';
import { ShareCode } from './ShareCode';

type ActionsProps = { refLink: Referral; isDefault: boolean; onRefresh: () => unknown };

/**
 * The default link shows a status in place of the make-default control and has no delete control.
 * Sharing is offered for every link.
 */
const Actions = ({ refLink, isDefault, onRefresh }: ActionsProps) => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvView style={[GlobalStyles.flexRowBetween, { minHeight: 32 }]}>
      {isDefault ? (
        <SvStatus variant="info" size="sm" message={text('linksSection.isDefault')} />
      ) : (
        <MakeDefault link={refLink} onRefresh={onRefresh} />
      )}
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
        {/* The link that belongs to the account has the id 0 and can't be deleted. */}
        {isDefault || refLink.id === 0 ? null : <DeleteLink link={refLink} onRefresh={onRefresh} />}
        <ShareCode link={refLink} />
      </SvView>
    </SvView>
  );
};

const LABEL = { variant: 'subtitle2-regular' } as const;
const VALUE = { variant: 'subtitle2-medium' } as const;

type LinksProps = { defaultLink?: Referral; isLoading: boolean; onRefresh: () => unknown };

/**
 * The default link is recognised by object identity, so defaultLink has to be the very element of
 * data. An equal copy would match no card, and the default link would then be offered for deletion
 * unless its id is 0.
 */
const LinkListItem = ({
  link,
  isLoading,
  defaultLink,
  onRefresh,
}: LinksProps & { link: Referral }) => {
  const text = useText({ namespace: 'referrals' });
  // Each name is both the React key and the end of a translation key, so 'mine' reads
  // linksSection.mine. A friendsCount of 0 is kept and shown as "0", since ?? replaces only null
  // and undefined, while || also replaces an empty description. Strings are passed to KeyValue as
  // value, elements as valueComponent.
  const rows = [
    ['code', <CopyCode key="code" item={link.inviteCode} itemProps={VALUE} />],
    ['mine', percentText(link.myBonus)],
    ['theirs', percentText(link.guestBonus)],
    ['amount', String(link.friendsCount ?? EMPTY_STRING)],
    ['note', link.description || EMPTY_STRING],
    ['link', <CopyCode key="link" item={link.url} itemProps={VALUE} isLoading={isLoading} />],
  ] as const;
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp2}>
      <Actions refLink={link} isDefault={link === defaultLink} onRefresh={onRefresh} />
      {rows.map(([name, value]) => (
        <KeyValue
          key={name}
          gap={0}
          label={text(`linksSection.${name}`)}
          labelProps={LABEL}
          valueProps={VALUE}
          {...(typeof value === 'string' ? { value } : { valueComponent: value })}
        />
      ))}
    </SvCard>
  );
};

const LinksTitle = ({ onRefresh }: { onRefresh: () => unknown }) => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp4]}>
      <SvText role="heading" variant="subtitle1-regular" color="textTitle">
        {text('linksSection.created')}
      </SvText>
      <CreateCode onRefresh={onRefresh} />
    </SvView>
  );
};

type ReferralCreatedLinksViewProps = LinksProps & {
  data?: Referral[];
  /** The links could not be loaded. */
  isUnknown: boolean;
};

/**
 * Without data the list falls back to an empty array, which leaves the heading and, if isUnknown
 * is set, the retry notice. Invite codes serve as keys and so must be unique.
 */
export const ReferralCreatedLinksView = ({
  data = [],
  isUnknown,
  ...props
}: ReferralCreatedLinksViewProps) => (
  <SvCard style={GlobalStyles.gp4}>
    <LinksTitle onRefresh={props.onRefresh} />
    {isUnknown ? <PaginatedListFailed onRetry={props.onRefresh} /> : null}
    {data.map((link) => (
      <LinkListItem key={link.inviteCode} link={link} {...props} />
    ))}
  </SvCard>
);
