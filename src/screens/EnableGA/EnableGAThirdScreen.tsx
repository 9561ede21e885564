/*
 * Takes the code from the authenticator app, has the server confirm it and moves on to the last
 * step. The typed code is kept in the screen and not in the view, because `confirm` is started
 * from the footer. Either a successful reply or the refreshed status in the store is enough to go
 * on.
 */
import { useState } from 'react';
import { GAInput } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvImage, SvText } from '#/kit';
import { EnableGAFooter } from '#/layouts';
import { UserChapar } from '#/services/user/userChapar';
import { getState } from '#/state/access';
import { useAppDispatch } from '#/state/hooks';
import { UserActions } from '#/state/userActions';
import { GlobalStyles } from '#/theme/globalStyles';
import { Logger } from '#/utils/logger';
import { toEnNumber } from '#/utils/numberUtils';
import { StepPage } from './StepPage';

/**
 * Limits the input and is checked again before sending, so the two cannot disagree.
 */
const CODE_LENGTH = 6;

type EnableGAThirdViewProps = { value: string; onChange: (code: string) => void };

const EnableGAThirdView = ({ value, onChange }: EnableGAThirdViewProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <>
      <SvImage source={IMAGE_SRC.GA.LOCK} size={140} style={GlobalStyles.alignSelfCenter} />
      <SvText variant="body1-regular" style={{ maxWidth: 515 }}>
        {text('gaSection.stepThreeDetails')}
      </SvText>
      <GAInput
        size="lg"
        maxLength={CODE_LENGTH}
        autoComplete="one-time-code"
        value={value}
        onChange={onChange}
      />
    </>
  );
};

export const EnableGAThirdScreen = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation();
  const [code, setCode] = useState('');
  const { request } = useService({ serviceFn: UserChapar.confirmGAToken });

  const confirm = async () => {
    // The length is tested on the converted code, which is also the one that is sent. A code of
    // five digits returns here without a request.
    const secret = toEnNumber(code);
    if (secret.length !== CODE_LENGTH) return;
    try {
      const { success } = await request({ secret });
      // Also after an error: an earlier request whose response was lost may have succeeded.
      await dispatch(UserActions.getTwoFaStatusAction.afterChange());
      // `getState` reads the store after the dispatch above has finished; a value taken during
      // render would still be the old one. If the reply was lost but the server had enabled the
      // authenticator, `success` is false, `isGAuthEnable` is true and the user still moves on. If
      // both are false, the step stays open with its code.
      if (success || getState().User.twoFaStatus?.isGAuthEnable) navigate('ENABLE_GA_FORTH');
    } catch (error) {
      // Reached if either of the awaited calls rejects. The user stays on this step and can
      // confirm again.
      Logger.log({ fileName: 'EnableGAThirdScreen', type: 'ERROR', log: error });
    }
  };

  return (
    <StepPage footer={<EnableGAFooter step={3} onPress={confirm} />}>
      <EnableGAThirdView value={code} onChange={setCode} />
    </StepPage>
  );
};
