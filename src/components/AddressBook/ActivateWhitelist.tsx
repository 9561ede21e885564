/*
 * A card with a switch whose position comes from the server's status, not from local state. A
 * press sends the toggle request and then refetches the status. If the whitelist was off, the
 * response is stored in `sent`, which opens the code sheet. Submitting the codes finishes the
 * change, and the sheet closes when they are accepted or when the status turns active.
 */
import { useEffect, useState } from 'react';
import { WHITE_LIST_STATUS_QUERY_KEY } from '#/constants/keys';
import { useWhitelistStatus } from '#/data/money/addresses';
import { toggleUnlessChanged } from '#/data/requests/toggleUnlessChanged';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvSwitch, SvText } from '#/kit';
import type { WhitelistToggle } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime, useStandsStill } from '#/utils/secondTap';
import { AddressCodes } from './AddressCodes';

/** Switches withdrawals to safe addresses on or off. Only switching them on requires codes. */
export const ActivateWhitelist = () => {
  const text = useText({ namespace: ['addresses', 'withdraw'] });
  const { status, refetch } = useWhitelistStatus();
  const isOn = status?.whitelistActivationState === 'active';
  const [sent, setSent] = useState<WhitelistToggle | null>(null);
  const toggling = usePostRequest({
    service: (shownAtPress: boolean) =>
      toggleUnlessChanged({
        shownAtPress,
        read: WithdrawChapar.getWhitelistStatus,
        // Has to be the same comparison as in `isOn`, because `shownAtPress` is taken from there.
        standing: (now) => now.whitelistActivationState === 'active',
        flip: WithdrawChapar.toggleWhitelistActivation,
      }),
  });
  const confirming = usePostRequest({
    service: WithdrawChapar.verifyAddress,
    invalidateKey: WHITE_LIST_STATUS_QUERY_KEY,
    onAccepted: () => setSent(null),
  });

  // Closes the code sheet even if the response to the codes was lost.
  useEffect(() => {
    if (isOn) setSent(null);
  }, [isOn]);

  const standsStill = useStandsStill();
  // Serves both the switch and the sheet's button for another code, so a new code is requested by
  // the same toggle request.
  const toggle = useOneAtATime(async () => {
    if (!standsStill) return false;
    const { data } = await toggling.onSendPostRequest(isOn);
    // `isOn` is still the status at the time of the press. A response while it was off means that
    // codes are due; after switching off, no sheet opens.
    if (data && !isOn) setSent(data);
    // Further presses are ignored until the switch shows the new status.
    await refetch();
    // Only the code sheet uses this result, to learn whether a code was sent. It reads a missing
    // result as false.
    return Boolean(data);
  });

  const label = text('activateWhitelist');
  return (
    <SvCard variant="outlined" style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
      <SvIcon name="breaking_news_alt_1_Fill" size={18} active />
      <SvText style={GlobalStyles.flex1}>{label}</SvText>
      <SvSwitch value={isOn} aria-label={label} onChange={toggle} />
      <AddressCodes
        open={sent !== null}
        title={text('GAConfirm')}
        sentTo={sent?.verificationStatus.cellNumber}
        remained={sent?.verificationStatus.remained}
        onSendCode={async () => (await toggle()) ?? false}
        onSubmit={(codes) => void confirming.onSendPostRequest({ toggle: true, ...codes })}
        onClose={() => setSent(null)}
      />
    </SvCard>
  );
};
