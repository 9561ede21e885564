/**
 * Reading one message with the person's consent needs a native module that is not available. Codes
 * are offered by the keyboard, through the field's one-time-code hint.
 */
export const listenForSmsCode = async (_signal?: AbortSignal): Promise<string | null> => null;
