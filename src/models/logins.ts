/*
 * Models active sessions and past logins, which share id, agent and IP address through a common
 * base class. The two keep `createdAt` in different units and `status` in different types, so code
 * for one can't simply be handed the other.
 */
import type { LoginRecord, SessionRecord } from '#/services/user/types';
import { formatDate } from '#/utils/dateUtils';
import { getUserAgent } from '#/utils/stringUtils';
import { TextLang } from './textLang';

class Login {
  readonly id: number;
  readonly agent: string;
  readonly ip: string;

  constructor({ id, agent, ip }: Pick<LoginRecord, 'id' | 'agent' | 'ip'>) {
    this.id = id;
    this.agent = agent;
    this.ip = ip;
  }

  /** The device's system and browser. */
  getAgent(): string {
    return getUserAgent(this.agent);
  }
}

/** A device on which the account is signed in. */
export class ActiveSession extends Login {
  /** In milliseconds. */
  readonly createdAt: number;
  readonly status: number;
  readonly statusName: TextLang;
  /** True for the session of this device. */
  readonly current: boolean;

  constructor(session: SessionRecord) {
    super(session);
    this.createdAt = session.createdAt;
    this.status = session.status;
    // A session without a status name gets empty texts, so `statusName` is set in every case.
    this.statusName = new TextLang(session.statusName ?? { en: '', fa: '' });
    this.current = session.current;
  }
}

export class LoginHistory extends Login {
  /** In seconds. */
  readonly createdAt: number;
  readonly status: TextLang;

  constructor(login: LoginRecord) {
    super(login);
    // A value that does not convert to a number becomes 0, which keeps NaN out of `date`.
    this.createdAt = Number(login.createdAt) || 0;
    this.status = new TextLang(login.status);
  }

  date(): string {
    // Seconds to milliseconds: 1700000000 becomes 1700000000000.
    return formatDate(this.createdAt * 1000, 'YYYY/MM/DD HH:mm');
  }
}
