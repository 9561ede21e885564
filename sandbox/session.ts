/**
 * Describes one sign-in, which is over once `endedAt` is set.
 */
export type Session = {
  id: number;
  token: string;
  refreshToken: string;
  personId: number;
  smsPassed: boolean;
  authenticatorPassed: boolean;
  agent: string;
  ip: string;
  createdAt: number;
  endedAt?: number;
};
