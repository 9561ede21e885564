/*
 * Wraps the pin view in a full screen layout and passes navigation through to it.
 */
import { ScreenWrapper } from '#/layouts';
import { PinCodeView } from './PinCodeView';

/**
 * Asks for goBack alone, the one navigation call PinCodeView makes.
 */
type PinCodeScreenProps = { navigation: { goBack: () => void } };

export const PinCodeScreen = ({ navigation }: PinCodeScreenProps) => (
  <ScreenWrapper fullScreen bgColor="surface">
    <PinCodeView navigation={navigation} />
  </ScreenWrapper>
);
