// Makes the keys when this is a fresh clone.
import '@ql/build-environment';

import { createPublicKey, randomUUID, sign, verify } from 'node:crypto';
import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { Clinic } from '../clinic';
import { merge } from '../control/merge';
import { Refusal } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import type { Account } from '../patients/types';

const ALGORITHM = 'RSA-SHA256';
const HEADER = { alg: 'RS256', typ: 'JWT' };

const privateKey = (owner: Account['token']['signedBy']) =>
  readFileSync(path.join(import.meta.dirname, `../../../../.development/${owner}.pem`));

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

const decode = (part: string) => JSON.parse(Buffer.from(part, 'base64url').toString());

export function createToken(account: Account, now: Date): string {
  const issuedAt = Math.floor(now.getTime() / 1000);
  const claims = {
    jti: randomUUID(),
    iat: issuedAt,
    exp: issuedAt + account.token.lifetimeInSeconds,
    sub: account.accountId,
    username: account.userName,
    preferredName: account.preferredName,
    services: { quenlow: ['ACTIVITYSUBMISSION'] },
  };
  merge(claims, account.token.claims);
  const content = `${encode(HEADER)}.${encode(claims)}`;
  const signature = sign(ALGORITHM, Buffer.from(content), privateKey(account.token.signedBy));
  return `${content}.${signature.toString('base64url')}`;
}

/** The account that a token was made for. */
export function accountOf(token: string, { accounts, clock }: Clinic): Account {
  const [header = '', claims = '', signature = ''] = token.split('.');
  const isSigned = verify(
    ALGORITHM,
    Buffer.from(`${header}.${claims}`),
    createPublicKey(privateKey('clinic')),
    Buffer.from(signature, 'base64url'),
  );
  if (!isSigned || decode(header).alg !== HEADER.alg) throw new Refusal(401, 'Not my token');
  const { exp, sub } = decode(claims);
  if (exp * 1000 <= clock.now().getTime()) throw new Refusal(401, 'The token has expired');
  const account = accounts.find(({ accountId }) => accountId === sub);
  if (!account) throw new Refusal(401, 'No such account');
  return account;
}

export function signedInAccount({ headers, clinic }: ClinicRequest): Account {
  const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  if (!token) throw new Refusal(401, 'No token');
  return accountOf(token, clinic);
}
