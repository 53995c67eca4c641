import { HttpCommunicationError } from '@ql/domain/communication';
import { Flare } from '@ql/domain/episodes';
import { registerMeasurementTypeApiSerialiser } from '@ql/domain/measurements';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { openClinic } from '../testing';
import type { ApiClients } from './clients';
import * as samples from './samples';

const { clinic, clients, signIn } = await openClinic();
const who = await signIn('everything@example.org');
const { personId } = who[0].patient.identity;

const {
  appReportApiClient,
  basicExerciseApiClient,
  contentPatientApiClient,
  diaryApiClient,
  fileApiClient,
  qlPlatformPatientApiClient: patient,
  taskApiClient,
} = clients;

type SendingOperation<Client> = Extract<keyof Client, `${'record' | 'send' | 'upload'}${string}`>;
type SendingClient = {
  [Name in keyof ApiClients]: SendingOperation<ApiClients[Name]> extends never ? never : Name;
}[keyof ApiClients];

/** What is called, and what the clinic gets: method, path below the patient, body. */
type Row = readonly [
  call: (...who: readonly [User, QuarroJWT]) => Promise<unknown>,
  request: string,
  body: unknown,
];

const SHORT = '2024-03-05T08:30Z';
const INSTANT = '2024-03-05T08:30:00Z';
const LOCAL = '2024-03-05T09:30';
const FULL_LOCAL = '2024-03-05T09:30:00';
const DAY = '2024-03-05';

const { when, localWhen, day, programme, symptomTracker, trackingEntry, file } = samples;
const location = `/patients/${personId}`;
const tracker = {
  ...symptomTracker,
  location: `${location}/conditions/mental-duradu/cbt-symptom-trackers/1`,
};
const weeklyPlan = {
  id: 'plan-1',
  type: 'WEEKLY',
  plannedDays: ['MONDAY'],
  plannedTime: '09:30',
  effectiveFrom: DAY,
  whenCreated: INSTANT,
};
const dose = {
  id: 'dose',
  recordedAt: when,
  scheduledAt: when,
  scheduleId: 'schedule',
  medicinalProduct: samples.medicinalProduct,
};
const sentDose = {
  whenRecorded: INSTANT,
  medicinalProductIdentity: samples.medicinalProduct.identity,
  scheduleId: 'schedule',
};
const pdf = { name: 'R_sum_ 2.pdf', type: 'application/pdf', size: 4 };

const rows: { [Name in SendingClient]: Record<SendingOperation<ApiClients[Name]>, Row> } = {
  appReportApiClient: {
    recordAppReport: [
      (...by) =>
        appReportApiClient.recordAppReport({ type: 'Consent given', data: { a: [1] } }, ...by),
      'POST /api/app/QUENLOW/report',
      { type: 'Consent given', report: { a: [1] } },
    ],
  },
};
