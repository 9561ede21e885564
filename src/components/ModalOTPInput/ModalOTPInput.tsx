import { OTPTextInput } from '#/components/OTPTextInput/OTPTextInput';

/** The code input for sheets, which follow the keyboard by themselves. */
export const ModalOTPInput = OTPTextInput;
