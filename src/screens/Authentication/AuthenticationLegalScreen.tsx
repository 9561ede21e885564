import { useEffect, useRef, useState } from 'react';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { ScreenWrapper, WebAppView } from '#/layouts';

/** The section that follows what a company has filled in; everything else begins at the first. */
const NEXT_SECTION: Partial<Record<string, string>> = {
  BASIC_INFO: 'contact-information',
  CONTACT_INFO: 'card-information',
  CARD_INFO: 'upload-documents',
};

/** In milliseconds: a page moves in bursts. */
const SETTLED_AFTER = 500;

/** A company fills in its data on pages of the web app. */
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
