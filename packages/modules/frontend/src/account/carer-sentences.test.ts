import { ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { Carer, Clinic, Patient, User } from '@ql/domain/people';
import { expect, test } from 'vitest';

import { carersSentence, managementSentence, relationshipSentence } from './carer-sentences';

const personOf = (name: string) => ({ personId: name, name });
const clinic = new Clinic('c', 'Riverside', 'Quay', new HTTPURL('https://a.org/logo'), 'GENERAL');
const patient = new Patient(personOf('Quin'), clinic);
const registered = ZonedDateTime.parse('2024-03-05T09:30Z');
const primary = new Carer(personOf('Pat'), true);
const [ann, bo, cy] = ['Ann', 'Bo', 'Cy'].map((name) => new Carer(personOf(name), false)) as [
  Carer,
  Carer,
  Carer,
];

test.each<[string, Carer[], string[]]>([
  ['Quin', [], ['You are a <b>Patient</b>.', 'You can manage yourself and your carers.']],
  [
    'Quin',
    [ann, bo],
    [
      'You are a <b>Patient</b>.',
      'Your carers are Ann and Bo.',
      'You can manage yourself and your carers.',
    ],
  ],
  [
    'Quin',
    [ann, primary, bo, cy],
    [
      'You are a <b>Patient</b>.',
      'Your Primary carer is Pat and your other carers are Ann, Bo and Cy.',
      'As your Primary carer, only Pat can manage you and your carers.',
    ],
  ],
  [
    'Pat',
    [primary, ann],
    [
      'You are the <b>Primary carer</b> of Quin.',
      'The other carers are Ann.',
      'You can manage Quin and their carers.',
    ],
  ],
  [
    'Pat',
    [primary],
    ['You are the <b>Primary carer</b> of Quin.', 'You can manage Quin and their carers.'],
  ],
  [
    'Ann',
    [ann, primary],
    [
      'You are a <b>Carer</b> of Quin.',
      'The Primary carer is Pat.',
      'As the Primary carer, only Pat can manage Quin and their carers.',
    ],
  ],
  [
    'Ann',
    [ann, bo],
    [
      'You are a <b>Carer</b> of Quin.',
      'The Primary carer is Quin and the other carers are Bo.',
      'As the Primary carer, only Quin can manage Quin and their carers.',
    ],
  ],
])('%s reads who cares for Quin', (name, carers, sentences) => {
  const user = new User('account', personOf(name), name, patient, carers, {}, registered);
  const told = [relationshipSentence, carersSentence, managementSentence].map((tell) => tell(user));
  expect(told.filter((sentence) => sentence !== undefined)).toEqual(sentences);
});
