import type { Account, Patient, Person } from '../patients/types';
import { cancerCentre, orthopaedicClinic, riverside } from './clinics';
import { letter } from './letter';
import { messagesTo } from './messages';
import { everyDiary, everyOption, libraryOptions, options } from './options';
import { patientPlan } from './plan';
import { injectionDiaryOf } from './tracking-diary';

type SampleAccount = Omit<Account, 'password'>;

/** Their numbers end the ids of people and accounts, which never change. */
function person(number: number, name: string): Person {
  return { personId: `7c1f0a52-90d4-4f5e-8a3b-51c2f0a7e${100 + number}`, name };
}

function patient(who: Person, details: Partial<Patient> = {}): Patient {
  // A test that changes one patient changes no other.
  return structuredClone({
    ...who,
    clinic: riverside,
    carers: [],
    products: [{ id: 'ql-dev-care', name: 'Care at home', hidden: false }],
    options: {},
    messages: [],
    files: [],
    plan: {},
    trackingDiaries: [],
    records: {},
    ...details,
  });
}

function account(
  userName: string,
  who: Person,
  itsPatient: Patient,
  details: Partial<SampleAccount> = {},
): SampleAccount {
  return {
    userName,
    type: 'PATIENT',
    accountId: who.personId.replace(/^.{8}/, '1f4e7a90'),
    preferredName: who.name.split(' ')[0] ?? who.name,
    person: { ...who, registrationDate: '2024-01-10T09:00:00Z' },
    patient: itsPatient,
    token: { lifetimeInSeconds: 3600, signedBy: 'clinic', claims: {} },
    failedLogins: [],
    ...details,
  };
}

const alex = person(1, 'Alex Morgan');
const sam = person(2, 'Sam Morgan');
const robin = person(3, 'Robin Hughes');
const dana = person(4, 'Dana Hughes');

const everythingPatient = patient(alex, {
  carers: [
    { ...sam, isPrimary: false },
    { ...person(5, 'Jo Whitfield'), isPrimary: false },
  ],
  products: [
    { id: 'ql-dev-recovery', name: 'Recovery support', hidden: false },
    { id: 'ql-dev-living-well', name: 'Living well', hidden: false },
    { id: 'ql-dev-registry', name: 'Research registry', hidden: true },
  ],
  options: everyOption,
  messages: messagesTo(sam),
  files: [letter],
  plan: patientPlan,
  trackingDiaries: [injectionDiaryOf(sam)],
});

const managedPatient = patient(robin, {
  clinic: orthopaedicClinic,
  carers: [{ ...dana, isPrimary: true }],
  options: options('TRACKING-DIARY:VOR-PALVERON-INJECTION', 'MESSAGE:ONE-WAY'),
  messages: [
    {
      id: 'msg-5',
      sender: { staffMember: { personId: 'staff-3', name: 'Maria Costa' } },
      whenSent: '2025-03-05T11:20:00Z',
      subject: 'New dressing',
      body: 'The new dressings are ready for you at reception.',
    },
  ],
  trackingDiaries: [injectionDiaryOf(dana)],
});

const eden = person(31, 'Eden Marlow');
const noa = person(32, 'Noa Marlow');

const injectionsPatient = patient(eden, {
  carers: [{ ...noa, isPrimary: true }],
  options: options('TRACKING-DIARY:VOR-PALVERON-INJECTION', 'CARERS:CONFIGURED'),
});

function patientAccount(
  userName: string,
  number: number,
  name: string,
  details?: Partial<Patient>,
): SampleAccount {
  const who = person(number, name);
  return account(userName, who, patient(who, details));
}

const selfManagement = { id: 'ql-cv-lcsm', name: 'Long covid self-management', hidden: false };
const larsOnly = { options: options('ASSESSMENT:LARS-SCORE') };

export const sampleAccounts: readonly SampleAccount[] = [
  account('everything@example.org', alex, everythingPatient, {
    person: {
      ...alex,
      registrationDate: '2024-01-10T09:00:00Z',
      personGender: 'FEMALE',
      dateOfBirth: '1980-05-17',
    },
  }),
  account('carer@example.org', sam, everythingPatient, { type: 'CARER' }),
  account('managed@example.org', robin, managedPatient),
  account('primary@example.org', dana, managedPatient, { type: 'CARER' }),
  account('injections@example.org', eden, injectionsPatient),
  account('injections-carer@example.org', noa, injectionsPatient, { type: 'CARER' }),
  patientAccount('cancer@example.org', 10, 'Margaret Ellis', {
    clinic: cancerCentre,
    options: options('MEASURE:WEIGHT', 'MESSAGE:TWO-WAY'),
  }),
  patientAccount('selfmanaged@example.org', 11, 'Owen Price', {
    products: [selfManagement],
    options: options(
      'ASSESSMENT:FACIT-FATIGUE',
      'CONTENT:QL-CV-CR',
      'PROGRAMME:MORVA-WXL-CORONAVIRUS-FATIGUE',
    ),
  }),
  patientAccount('cancerselfmanaged@example.org', 12, 'Ruth Adeyemi', {
    clinic: cancerCentre,
    products: [selfManagement],
    options: options('MEASURE:WEIGHT'),
  }),
  patientAccount('arthritis@example.org', 13, 'Helen Marsh', {
    products: [{ id: 'ql-r-a', name: 'Rheumatoid arthritis', hidden: false }],
    options: options(
      'ASSESSMENT:JOINT-ASSESSMENT',
      'ASSESSMENT:RAPID3',
      'EPISODE:RHEUMATOID-ARTHRITIS-FLARE',
      'MEDICATION:DMD',
    ),
  }),
  patientAccount('assessment@example.org', 14, 'Tom Fielding', {
    products: [{ id: 'ql-cv-ca', name: 'Long covid assessment', hidden: false }],
    options: options(
      'CONTENT:MORVA-WXL-CORONAVIRUS-ASSESSMENT-PROGRAMME',
      'PROGRAMME:MORVA-WXL-CORONAVIRUS-ASSESSMENT',
      'ASSESSMENT:MORVA-WXL-DEMOGRAPHICS',
      'ASSESSMENT:FACIT-FATIGUE',
      'ASSESSMENT:GAD-7',
      'ASSESSMENT:WSAS',
      'ASSESSMENT:EQ-5D-5L',
      'ASSESSMENT:PDQ-5',
      // In place of the PHQ-9 that the programme prefers.
      'ASSESSMENT:PHQ-8',
      'ASSESSMENT:MRC-DYSPNOEA-SCALE',
      'ASSESSMENT:DYSPNOEA-12',
      'ASSESSMENT:MORVA-WXL-COVID-RECOVERY-QUESTIONNAIRE',
      'ASSESSMENT:MORVA-WXL-COVID-DURADU-SERVICE-USE',
    ),
  }),
  patientAccount('discharged@example.org', 15, 'Peter Lang', {
    options: options('ASSESSMENT:LARS-SCORE', 'MESSAGE:TWO-WAY'),
    whenDischarged: '2025-01-31T12:00:00Z',
  }),
  patientAccount('lars@example.org', 16, 'Carol Dunn', larsOnly),
  patientAccount('lars2@example.org', 17, 'Brian Webb', larsOnly),
  patientAccount('basfi@example.org', 21, 'Nora Blake', {
    options: options('ASSESSMENT:BASFI', 'ASSESSMENT:LARS-SCORE'),
  }),
  patientAccount('diaries@example.org', 25, 'Iris Lowe', { options: options(...everyDiary) }),
  patientAccount('library@example.org', 26, 'Lena Wood', { options: libraryOptions }),
  patientAccount('irrigation@example.org', 27, 'Harold Finch', {
    options: options('PELVIC-DURADU:TRANSANAL-IRRIGATION', 'INVOLUNTARY-EVENT:BOWEL-LEAK'),
  }),
  patientAccount('empty@example.org', 18, 'Grace Holt'),
];
