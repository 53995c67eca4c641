import { Refusal, type Answer } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import { createToken } from './tokens';

const MOST_FAILED_LOGINS_A_MINUTE = 5;

function readCredentials(authorization = '') {
  const text = Buffer.from(authorization.replace(/^Basic /, ''), 'base64').toString();
  const colon = text.indexOf(':');
  return { userName: text.slice(0, colon), password: text.slice(colon + 1) };
}

export function logIn({ headers, clinic }: ClinicRequest): Answer {
  const { userName, password } = readCredentials(headers.authorization);
  const account = clinic.findAccount(userName);
  if (!account) throw new Refusal(401, 'Wrong user name or password');

  const now = clinic.clock.now();
  account.failedLogins = account.failedLogins.filter((time) => time > now.getTime() - 60_000);
  if (account.failedLogins.length >= MOST_FAILED_LOGINS_A_MINUTE) {
    throw new Refusal(429, 'Too many attempts');
  }
  if (password !== account.password) {
    account.failedLogins.push(now.getTime());
    throw new Refusal(401, 'Wrong user name or password');
  }
  return { body: { token: createToken(account, now) } };
}
