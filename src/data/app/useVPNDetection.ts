/*
 * One query feeds one effect, which stores the address and decides on the warning. The effect also
 * sets `isKnown`, which disables the query, so that later automatic refetches cannot bring a new
 * result and repeat the snackbar.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { AppChapar } from '#/services/app/appChapar';
import { useAppDispatch } from '#/state/hooks';
import { UserSlice } from '#/state/user';
import { AppUtils } from '#/utils/appUtils';
import { rejectIfFailed } from '../requests/rejectIfFailed';

const HOME_COUNTRY = 'ir';

/** Looks up the country of the device's IP address once per start, and warns if it is not Iran. */
export const useVPNDetection = (): void => {
  const dispatch = useAppDispatch();
  const [isKnown, setIsKnown] = useState(false);
  const { data: result } = useQuery({
    queryKey: ['detect-location'],
    queryFn: () => rejectIfFailed(AppChapar.getVPNDataService()),
    retry: 3,
    enabled: !isKnown,
  });
  const location = result?.data;

  useEffect(() => {
    if (!location) return;
    setIsKnown(true);
    if (location.ip) dispatch(UserSlice.setUserIP(location.ip));
    // Case is ignored, so 'IR' counts as home. A result without a country gives no warning.
    if (location.country && location.country.toLowerCase() !== HOME_COUNTRY) {
      AppUtils.showSnackbar({
        messageKey: 'messages.vpn',
        variant: 'warning',
        visibilityTime: 10_000,
        isUnprompted: true,
      });
    }
  }, [dispatch, location]);
};
