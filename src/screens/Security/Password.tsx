import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { GET_PASSWORD_STATUS } from '#/constants/keys';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useAppNavigation } from '#/data/ui/navigation';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvShimmer, SvText, SvView } from '#/kit';
import { AuthChapar } from '#/services/auth/authChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { SetPassword } from './SetPassword';

const PasswordLoading = () => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4, { height: 48 }]}>
    <SvShimmer width={100} height={24} />
    <SvShimmer width={40} height={24} />
  </SvView>
);

const ChangePassword = () => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  return (
    <SvListItem
      arrowEnd
      title={text('changePasswordTitle')}
      onPress={() => navigate('CHANGE_PASSWORD')}
    />
  );
};

/** Shown if the password status could not be loaded. A press retries. */
const PasswordUnknown = ({ onRetry }: { onRetry: () => unknown }) => {
  const text = useText({ namespace: 'auth' });
  const retry = () => void onRetry();
  return (
    <SvListItem
      title={text('password')}
      onPress={retry}
      right={
        <SvText variant="body2-medium" color="textMain">
          {text('buttons.retry', { isCommon: true })}
        </SvText>
      }
    />
  );
};

/** Users who only sign in with one-time codes can set a password; the others can change theirs. */
export const Password = () => {
  const {
    data: hasPassword,
    isError,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: [GET_PASSWORD_STATUS],
    queryFn: () => rejectIfFailed(AuthChapar.getPasswordStatus()),
    select: ({ data }) => data?.active,
    enabled: false,
  });
  useTransitionEnd(refetch);
  // When the screen is opened for the first time, the transition event can be up to a second late.
  useEffect(() => {
    void refetch();
  }, [refetch]);

  if (typeof hasPassword !== 'boolean') {
    return isError && !isFetching ? <PasswordUnknown onRetry={refetch} /> : <PasswordLoading />;
  }
  return hasPassword ? <ChangePassword /> : <SetPassword refetch={refetch} />;
};
