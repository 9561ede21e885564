type OtpRequest = CredentialRequestOptions & { otp: { transport: ['sms'] } };

/**
 * Resolves to the code of the next SMS that names this site's domain. Only some browsers on phones
 * can read SMS; in others the result is null.
 */
export const listenForSmsCode = async (signal?: AbortSignal): Promise<string | null> => {
  if (!('OTPCredential' in window)) return null;
  const request: OtpRequest = { otp: { transport: ['sms'] }, signal };
  try {
    const answer = (await navigator.credentials.get(request)) as { code?: string } | null;
    return answer?.code ?? null;
  } catch {
    return null;
  }
};
