import { LocalDate, parseTime } from '@ql/core/dates';
import { HTTPURL, IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { Carer, Clinic, Patient, PersonGenderEnum, User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import {
  embeddedResource,
  getAllValuesFromJson,
  getMandatoryValueFromJson,
  getOptionalValueFromJson,
  hrefsOf,
  linkedResource,
  type JsonRecord,
} from '../requests';

const mandatoryText = (json: JsonRecord, path: string) =>
  getMandatoryValueFromJson({ json, path, kind: v.string() });

const optionalText = (json: JsonRecord, path: string) =>
  getOptionalValueFromJson({ json, path, kind: v.string() });

interface People {
  readonly person: JsonRecord;
  readonly patient: JsonRecord;
}

/** Who signed in, and whom they care for: themselves, unless they are a carer. */
export function findPeople(document: JsonRecord): People {
  const type = mandatoryText(document, '$.type');
  if (type !== 'PATIENT' && type !== 'CARER') {
    throw new IllegalStateError(`Person type of ${type} not recognised`);
  }
  const person = linkedResource(document, document, 'person');
  const patient = type === 'PATIENT' ? person : linkedResource(document, person, 'cares-for');
  return { person, patient };
}

const identityOf = (person: JsonRecord) => ({
  personId: mandatoryText(person, '$.personId'),
  name: mandatoryText(person, '$.name'),
});

function readClinic(clinic: JsonRecord, applicationVersion: string): Clinic {
  const logo = mandatoryText(clinic, hrefsOf('logo'));
  // A new version of the application fetches the logo anew.
  const version = `${logo.includes('?') ? '&' : '?'}v=${encodeURIComponent(applicationVersion)}`;
  return new Clinic(
    mandatoryText(clinic, '$.clinicId'),
    mandatoryText(clinic, '$.name'),
    mandatoryText(clinic, '$.address.display'),
    new HTTPURL(logo + version),
    mandatoryText(clinic, '$.domain'),
    optionalText(clinic, '$.publicContactEmailAddress'),
    optionalText(clinic, '$.publicContactTelephoneNumber'),
  );
}

function readPatient(document: JsonRecord, patient: JsonRecord, applicationVersion: string) {
  const whenDischarged = optionalText(patient, '$.whenDischarged');
  return new Patient(
    identityOf(patient),
    readClinic(linkedResource(document, patient, 'clinic'), applicationVersion),
    whenDischarged === undefined ? undefined : parseTime(whenDischarged),
  );
}

function readCarer(json: JsonRecord): Carer {
  const isPrimary = getMandatoryValueFromJson({ json, path: '$.isPrimary', kind: v.boolean() });
  return new Carer(identityOf(json), isPrimary);
}

function readCarers(document: JsonRecord, patient: JsonRecord): readonly Carer[] {
  const path = hrefsOf('carer');
  const hrefs = getAllValuesFromJson({ json: patient, path, kind: v.string() });
  return hrefs.map((href) => readCarer(embeddedResource(document, href)));
}

function readGender(person: JsonRecord): PersonGenderEnum | undefined {
  const name = optionalText(person, '$.personGender');
  if (name === undefined) return undefined;
  const gender = PersonGenderEnum.byPropName(name);
  if (!gender) {
    reportError(
      new IllegalStateError(
        `Person gender "${name}" from Quenlow Api is not a valid PersonGenderEnum value`,
      ),
    );
  }
  return gender;
}

export function readUser(
  document: JsonRecord,
  { person, patient }: People,
  { claims }: QuarroJWT,
  applicationVersion: string,
): User {
  const dateOfBirth = optionalText(person, '$.dateOfBirth');
  const externalUserIdHash = mandatoryText(
    document,
    '$.verifications.oneSignal.externalUserIdHash',
  );
  return new User(
    claims.sub,
    identityOf(person),
    claims.preferredName,
    readPatient(document, patient, applicationVersion),
    readCarers(document, patient),
    {},
    parseTime(mandatoryText(person, '$.registrationDate')),
    mandatoryText(person, '$.email'),
    readGender(person),
    dateOfBirth === undefined ? undefined : LocalDate.parse(dateOfBirth),
    { oneSignal: { externalUserIdHash } },
  );
}
