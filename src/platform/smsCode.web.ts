type OtpRequest = CredentialRequestOptions & { otp: { transport: ['sms'] } };

/** Some phones' browsers hand over the code of one message that names this page. */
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
