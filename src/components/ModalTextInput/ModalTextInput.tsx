import { SvTextInput } from '#/kit';

/** The text field for use in sheets, which avoid the keyboard themselves. */
export const ModalTextInput = SvTextInput;
