import { ConnectionError, HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import { IncorrectUserError, MissingCredentialsError } from '@ql/domain/sign-in';
import { expect, test } from 'vitest';

import { isEmailAddress } from './email';
import { loginErrorMessage } from './login-errors';

const general = 'Something went wrong, please try again later or contact support';

test.each([
  [new MissingCredentialsError(), undefined],
  [new OfflineError(), 'Could not connect to Quenlow platform, are you connected to the internet?'],
  [
    new IncorrectUserError('a', 'b'),
    'You cannot login with two different accounts on the same device, please contact support.',
  ],
  [new HttpCommunicationError('', 401), 'Wrong username or password, please try again'],
  [new HttpCommunicationError('', 500), `${general}\n\nError code: 500`],
  [new ConnectionError('No answer'), `${general}\n\nError: No answer`],
])('%s', (error, message) => expect(loginErrorMessage(error)).toBe(message));

test.each([
  ['pat@example.org', true],
  ["o'hara+clinic@post.example.co.uk", true],
  ['pat@example', false],
  ['pat example@example.org', false],
  ['@example.org', false],
])('%s is an e-mail address: %s', (text, isOne) => expect(isEmailAddress(text)).toBe(isOne));
