import { useEffect, useRef, useState } from 'react';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { ScreenWrapper, WebAppView } from '#/layouts';

/** The next section to fill in, by the company's status. Other statuses start at the first one. */
const NEXT_SECTION: Partial<Record<string, string>> = {
  BASIC_INFO: 'contact-information',
  CONTACT_INFO: 'card-information',
  CARD_INFO: 'upload-documents',
};

/**
 * Milliseconds between the last navigation event and the refetch of the user's status: one step on
 * the web page can cause several events.
 */
const SETTLED_AFTER = 500;

/** The web app's pages on which a company enters its data for the verification. */
export const AuthenticationLegalScreen = () => {
  const { goBack } = useAppNavigation();
  const { user, updateUser } = useUser();
  const legalStatus = user?.legalStatus ?? '';
  const [section] = useState(NEXT_SECTION[legalStatus] ?? 'base-information');
  const isSent = legalStatus === 'PENDING' || legalStatus === 'VERIFIED';
  useEffect(() => {
    if (isSent) goBack();
  }, [isSent, goBack]);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const askWhenSettled = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void updateUser(), SETTLED_AFTER);
  };

  return (
    <ScreenWrapper fullScreen withBottomSafeView>
      <WebAppView
        page="AUTHENTICATION_LEGAL"
        slug={section}
        disableAppbar
        usesCamera
        onNavigate={askWhenSettled}
      />
    </ScreenWrapper>
  );
};
