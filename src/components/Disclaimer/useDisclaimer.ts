import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { usePreferenceFlags } from '#/data/app/preferences';
import { useSubAccountUser } from '#/data/money/productAccounts';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { useOpenClose } from '#/data/ui/useOpenClose';
import type { PreferenceFlagKey } from '#/services/user/types';

export type DisclaimerProps = {
  product: PreferenceFlagKey;
  /** Called when the user declines. By default the screen goes back. */
  onDeny?: () => void;
};

/** Asks the user to accept the risks of a product, once for all devices. */
export const useDisclaimer = ({ product, onDeny }: DisclaimerProps) => {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const { preferenceFlags, setPreferenceFlags } = usePreferenceFlags(product);
  const { onCreateSubAccountUser } = useSubAccountUser(product);
  const sheet = useOpenClose();
  const terms = useOpenClose();
  const [checked, setChecked] = useState(false);
  const [isConfirmed, setIsConfirmed] = useState(false);

  /** Set by `onConfirm`, which creates the accounts itself: the effect below must not repeat it. */
  const hasJustAccepted = useRef(false);
  const isAccepted = Boolean(preferenceFlags?.[product]);
  const latest = useLatest({ sheet, onCreateSubAccountUser });
  useEffect(() => {
    if (!isFocused) return;
    if (isLoggedIn && !isAccepted) {
      latest.current.sheet.onOpen();
      return;
    }
    latest.current.sheet.onClose();
    if (!isAccepted) return;
    // The accounts can still be missing if creating them failed when the user accepted.
    if (!hasJustAccepted.current) {
      latest.current.onCreateSubAccountUser({ inBackground: true }).catch(() => undefined);
    }
    hasJustAccepted.current = false;
  }, [isFocused, isLoggedIn, isAccepted, latest]);

  const onConfirm = async () => {
    setIsConfirmed(true);
    hasJustAccepted.current = true;
    try {
      await onCreateSubAccountUser();
      const isSaved = await setPreferenceFlags(true);
      sheet.onClose();
      if (!isSaved) setIsConfirmed(false);
    } catch {
      // After an unexpected error, the user must be able to close the sheet again.
      setIsConfirmed(false);
    }
  };

  const onClose = () => {
    if (isConfirmed) return;
    sheet.onClose();
    if (onDeny) onDeny();
    else if (navigation.canGoBack()) navigation.goBack();
  };

  return {
    product,
    open: sheet.open,
    openTerms: terms.open,
    checked,
    isConfirmed,
    onClose,
    onConfirm,
    onOpenTerms: terms.onOpen,
    onCloseTerms: terms.onClose,
    onToggleChecked: () => setChecked((current) => !current),
  };
};
