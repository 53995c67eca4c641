import { WHEN } from '@ql/domain/diaries';
import { choice, item, NumericQuestion, PlainTextQuestion } from '@ql/domain/questions';
import { sharedEntryType } from '@ql/domain/tracking-diaries';

import { Sites } from './sites';
import { Vials } from './vials';

const text = (identifier: string, question = identifier, apiKey = identifier.toUpperCase()) =>
  item(new PlainTextQuestion(identifier, question, 1000), apiKey);

export const volume = item(new NumericQuestion('Volume', 'Volume', 2, 0, 1, 'mL'), 'VOLUME');
export const vial = choice('Vial', 'PALVERON_INJECTION_VIAL', 'Vial', Vials);
export const site = choice('InjectionSite', 'INJECTION_SITE', 'Injection site', Sites);
const administeredBy = text(
  'AdministeredByName',
  'Who administered the injection',
  'ADMINISTERED_BY_NAME',
);

export const injection = sharedEntryType({
  key: 'ADMINISTERED-PALVERON-INJECTION',
  whenText: 'When was the injection?',
  answersPlan: true,
  rows: [volume, vial, site, administeredBy],
  errors: [
    [WHEN, 'Please specify when it happened'],
    ['Vial', 'Please specify the vial type'],
    ['Volume', 'Please specify the injection volume'],
    ['InjectionSite', 'Please specify the injection site'],
    ['AdministeredByName', 'Please specify who administrated the injection'],
  ],
  storedEnums: { PalveronInjectionSitesEnum: Sites, PalveronInjectionVialEnum: Vials },
});

export const missedInjection = sharedEntryType({
  key: 'MISSED-PALVERON-INJECTION',
  whenText: 'When was the missed injection?',
  answersPlan: true,
  rows: [],
  errors: [[WHEN, 'Please specify when it was planned']],
});

export const note = sharedEntryType({
  key: 'NOTES',
  whenText: 'When is the note for?',
  rows: [text('Notes', 'Note')],
  errors: [
    [WHEN, 'Please specify when the note is for'],
    ['Notes', 'Please specify the note text to record'],
  ],
});

export const appointmentTitle = text('Title');
export const appointmentLocation = text('Location');
export const appointmentDetails = text('Details');

export const appointment = sharedEntryType({
  key: 'APPOINTMENT',
  whenText: 'When is the appointment?',
  rows: [appointmentTitle, appointmentLocation, appointmentDetails],
  errors: [
    [WHEN, 'Please specify when it happened'],
    ['Title', 'You didn’t specify the appointment title'],
  ],
});
