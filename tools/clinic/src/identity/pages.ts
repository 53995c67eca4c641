import { page, Refusal } from '../http/answers';
import { get, type Route } from '../http/routes';
import { accountOf } from './tokens';

const SECURITY_SCOPE = 'ql.localhost';

export const identityPages: readonly Route[] = [
  get('/redirect', ({ query, clinic }) => {
    const target = query.get('targetUrl') ?? '';
    const hostname = URL.canParse(target) ? new URL(target).hostname : '';
    if (!`.${hostname}`.endsWith(`.${SECURITY_SCOPE}`)) {
      throw new Refusal(400, 'The target lies outside');
    }
    const token = query.get('token');
    if (token) accountOf(token, clinic);
    return {
      status: 302,
      headers: { Location: target, 'Referrer-Policy': 'no-referrer' },
    };
  }),
  get('/reset-password-request', () =>
    page(
      'Forgotten password',
      '<h1>Forgotten your password?</h1><p>Please call the clinic. We will send you a link to choose a new one.</p>',
    ),
  ),
];
