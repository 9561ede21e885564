/*
 * Shows the default referral link in one card: heading and actions on top, then the two bonus
 * percentages, then the note, code and link to copy. The exported view turns a possibly absent
 * link into plain values, so the parts below it need no link object to draw themselves. Only the
 * action buttons receive the link itself, because some of them can't work without it.
 */
import { CopyCode, KeyValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvCard, SvShimmer, SvText, SvView } from '#/kit';
import type { Referral } from '#/models/referral';
import { GlobalStyles } from '#/theme/globalStyles';
import { percentText } from '#/utils/numberUtils';
import { CreateCode } from './CreateCode';
import { QRCodeModal } from './QRCodeModal';
import { SendSMS } from './SendSMS';
import { ShareCode } from './ShareCode';

type DefaultLinkProps = { defaultLink?: Referral; onRefresh: () => unknown };

/**
 * Creating a code and sending an SMS take no link and are always offered. The QR code and share
 * buttons need one, so they appear only once a default link exists.
 */
const ActionItems = ({ defaultLink, onRefresh }: DefaultLinkProps) => (
  <SvView style={[GlobalStyles.alignItemsEnd, GlobalStyles.gp4]}>
    <CreateCode onRefresh={onRefresh} />
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
      {defaultLink ? <QRCodeModal code={defaultLink.inviteCode} link={defaultLink.url} /> : null}
      <SendSMS />
      {defaultLink ? <ShareCode link={defaultLink} /> : null}
    </SvView>
  </SvView>
);

const Title = (props: DefaultLinkProps) => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.justifyContentBetween, GlobalStyles.gp4]}>
      <SvView style={[GlobalStyles.flexShrink, GlobalStyles.justifyContentBetween]}>
        <SvText role="heading" variant="subtitle1-regular" color="textTitle">
          {text('defaultSection.title')}
        </SvText>
        <SvText variant="subtitle2-regular" color="textSecondary">
          {text('defaultSection.description')}
        </SvText>
      </SvView>
      <ActionItems {...props} />
    </SvView>
  );
};

type PercentagesProps = { myPercent?: number; friendsPercent?: number; isLoading: boolean };

/**
 * Both shares go through the same markup. A percentage may be undefined, which is left to
 * percentText to format, and the shimmer covers both values while loading.
 */
const Percentages = ({ myPercent, friendsPercent, isLoading }: PercentagesProps) => {
  const text = useText({ namespace: 'referrals' });
  // The translated labels double as React keys, so the two texts must differ in every language.
  const shares = [
    [text('defaultSection.yours'), myPercent],
    [text('defaultSection.theirs'), friendsPercent],
  ] as const;
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.flexRowAround}>
      {shares.map(([label, percent]) => (
        <SvView key={label} style={GlobalStyles.flexColCenter}>
          <SvText variant="subtitle2-regular" color="textSecondary">
            {label}
          </SvText>
          <SvShimmer loading={isLoading} width={34} height={28}>
            <SvText ltr variant="body1-regular">
              {percentText(percent)}
            </SvText>
          </SvShimmer>
        </SvView>
      ))}
    </SvCard>
  );
};

const LABEL = { variant: 'subtitle2-regular' } as const;
/**
 * Shared by the code and link rows so that both get the same shimmer height and the same maximum
 * width.
 */
const CODE = { shimmerProps: { height: 34 }, itemProps: { style: { maxWidth: 140 } } };

type KeyValuesProps = { note: string; code: string; link: string; isLoading: boolean };

/**
 * Only the code and link rows show a loading state. An empty note, which is also what arrives
 * while there is no link, is replaced by EMPTY_STRING.
 */
const KeyValues = ({ note, code, link, isLoading }: KeyValuesProps) => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvView style={GlobalStyles.gp2}>
      <KeyValue
        gap={0}
        label={text('defaultSection.note')}
        labelProps={LABEL}
        value={note || EMPTY_STRING}
        valueProps={LABEL}
      />
      <KeyValue
        gap={0}
        label={text('defaultSection.code')}
        labelProps={LABEL}
        valueComponent={<CopyCode {...CODE} item={code} isLoading={isLoading} />}
      />
      <KeyValue
        gap={0}
        label={text('defaultSection.link')}
        labelProps={LABEL}
        valueComponent={<CopyCode {...CODE} item={link} isLoading={isLoading} />}
      />
    </SvView>
  );
};

type ReferralDefaultLinkViewProps = DefaultLinkProps & {
  isLoading: boolean;
  /** The links could not be loaded. */
  isUnknown: boolean;
};

export const ReferralDefaultLinkView = ({
  defaultLink,
  isLoading,
  isUnknown,
  onRefresh,
}: ReferralDefaultLinkViewProps) => {
  // Separates "no default link" from "not known". If the links loaded but none is the default,
  // both shares are 0; if loading failed, they are undefined, so that no false 0 is claimed. With
  // a default link whose myBonus is 10 and guestBonus is 20, those numbers are passed on and this
  // value isn't used.
  const noShare = isUnknown ? undefined : 0;
  return (
    <SvCard style={GlobalStyles.gp4}>
      <Title defaultLink={defaultLink} onRefresh={onRefresh} />
      <Percentages
        myPercent={defaultLink ? defaultLink.myBonus : noShare}
        friendsPercent={defaultLink ? defaultLink.guestBonus : noShare}
        isLoading={isLoading}
      />
      <KeyValues
        note={defaultLink?.description ?? ''}
        code={defaultLink?.inviteCode ?? ''}
        link={defaultLink?.url ?? ''}
        isLoading={isLoading}
      />
    </SvCard>
  );
};
