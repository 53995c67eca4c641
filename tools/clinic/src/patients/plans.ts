import { createHash } from 'node:crypto';

import { Refusal } from '../http/answers';
import { get, type Route } from '../http/routes';
import { ofPatient } from './record';
import { accountOfRequest } from './signed-in';

const tagOf = (plan: object) =>
  `"${createHash('sha256').update(JSON.stringify(plan)).digest('base64url')}"`;

export const planRoutes: readonly Route[] = [
  get(ofPatient('plan'), (request) => {
    const { plan } = accountOfRequest(request).patient;
    const tag = tagOf(plan);
    const isKnown = request.headers['if-none-match'] === tag;
    return {
      status: isKnown ? 304 : 200,
      headers: { ETag: tag },
      body: isKnown ? undefined : plan,
    };
  }),

  get(ofPatient('conditions/:condition/daily-plan'), (request) => {
    accountOfRequest(request);
    throw new Refusal(404, 'No daily exercise plan');
  }),
];
