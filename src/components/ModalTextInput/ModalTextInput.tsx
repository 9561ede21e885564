import { SvTextInput } from '#/kit';

/** The text field for sheets, which follow the keyboard by themselves. */
export const ModalTextInput = SvTextInput;
