import { OTPTextInput } from '#/components/OTPTextInput/OTPTextInput';

/** The code input for use in sheets, which avoid the keyboard themselves. */
export const ModalOTPInput = OTPTextInput;
