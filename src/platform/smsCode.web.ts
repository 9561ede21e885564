type OtpRequest = CredentialRequestOptions & { otp: { transport: ['sms'] } };

/** Some browsers on phones can read the code from one SMS, if that names this site's domain. */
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
