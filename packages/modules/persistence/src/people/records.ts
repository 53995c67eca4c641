import { parseTime } from '@ql/core/dates';
import { HTTPURL, IllegalStateError } from '@ql/core/errors';
import { ifReadable, reportError } from '@ql/core/reporting';
import {
  Carer,
  Clinic,
  Patient,
  PersonGenderEnum,
  User,
  type PersonIdentity,
} from '@ql/domain/people';

import {
  absentIfDamaged,
  bool,
  filled,
  list,
  localDate,
  localDateTime,
  mapped,
  optional,
  record,
  recordOf,
  text,
  trimmed,
  zonedDateTime,
} from '../records';

export class StoredPersonIdentity extends recordOf<PersonIdentity>()('realmPersonIdentity', {
  name: text,
  personId: text,
}) {}

export class StoredCarer extends mapped<Carer>()(
  'realmCarer',
  { personId: text, personName: text, isPrimary: bool },
  {
    store: ({ identity, isPrimary }) => ({
      personId: identity.personId,
      personName: identity.name,
      isPrimary,
    }),
    restore: ({ personId, personName, isPrimary }) =>
      new Carer({ personId, name: personName }, isPrimary),
  },
) {}

export class StoredClinic extends mapped<Clinic>()(
  'realmClinic',
  {
    id: text,
    name: text,
    address: list(text),
    logo: text,
    emailAddress: trimmed,
    telephoneNumber: trimmed,
    domain: text,
  },
  {
    store: ({ address, logo, publicContact, ...clinic }) => ({
      ...clinic,
      ...publicContact,
      address: address.lines,
      logo: logo?.value ?? '',
    }),
    restore: ({ id, name, address, logo, domain, emailAddress, telephoneNumber }) =>
      new Clinic(
        id,
        name,
        address.join('\n'),
        ifReadable(logo, (address) => new HTTPURL(address)),
        domain,
        emailAddress,
        telephoneNumber,
      ),
  },
) {}

export class StoredPatient extends mapped<Patient>()(
  'realmPatient',
  {
    personId: text,
    personName: text,
    clinic: record(() => StoredClinic),
    whenDischarged: optional(zonedDateTime),
    whenReadmitted: optional(zonedDateTime),
  },
  {
    store: ({ identity, ...patient }) => ({
      ...patient,
      personId: identity.personId,
      personName: identity.name,
    }),
    restore: ({ personId, personName, clinic, whenDischarged, whenReadmitted }) =>
      new Patient({ personId, name: personName }, clinic, whenDischarged, whenReadmitted),
  },
) {}

function restoreGender(stored: string | undefined): PersonGenderEnum | undefined {
  if (!stored) return undefined;
  const gender = PersonGenderEnum.byPropName(stored);
  if (!gender) {
    reportError(
      new IllegalStateError(
        `Person gender "${stored}" from Realm is not a valid PersonGenderEnum value`,
      ),
    );
  }
  return gender;
}

/** A notice that is shown again does no harm. */
const notice = absentIfDamaged(optional(localDateTime));

export class StoredUser extends mapped<User>()(
  'realmUser',
  {
    quarroUserAccountId: text,
    personId: text,
    personName: text,
    preferredName: text,
    email: filled(text),
    registrationDate: text,
    personGender: optional(text),
    dateOfBirth: absentIfDamaged(optional(localDate)),
    patient: record(() => StoredPatient),
    carers: list(record(() => StoredCarer)),
    acknowledgedSafetyNotice: notice,
    acknowledgedDischargedNotice: notice,
    acknowledgedReadmittedNotice: notice,
    acknowledgedSendMessageNotice: notice,
    acknowledgedSelfManagementNotice: notice,
    acknowledgedWelcomeNotice: notice,
    appIntroDismissedOrAcknowledged: notice,
    oneSignalExternalUserIdHash: optional(text),
  },
  {
    store: ({ identity, personGender, acknowledgements, verifications, ...user }) => ({
      ...user,
      registrationDate: user.registrationDate?.toString() ?? '',
      personId: identity.personId,
      personName: identity.name,
      personGender: personGender?.propName,
      acknowledgedSafetyNotice: acknowledgements.whenSafetyNoticeWasAcknowledged,
      acknowledgedDischargedNotice: acknowledgements.whenDischargedNoticeWasAcknowledged,
      acknowledgedReadmittedNotice: acknowledgements.whenReadmittedNoticeWasAcknowledged,
      acknowledgedSendMessageNotice: acknowledgements.whenSendMessageNoticeWasAcknowledged,
      acknowledgedSelfManagementNotice: acknowledgements.whenSelfManagementNoticeWasAcknowledged,
      acknowledgedWelcomeNotice: acknowledgements.whenWelcomeNoticeWasAcknowledged,
      appIntroDismissedOrAcknowledged: acknowledgements.whenAppIntroDismissedOrAcknowledged,
      oneSignalExternalUserIdHash: verifications?.oneSignal.externalUserIdHash,
    }),
    restore: (row) =>
      new User(
        row.quarroUserAccountId,
        { personId: row.personId, name: row.personName },
        row.preferredName,
        row.patient,
        row.carers,
        {
          whenSafetyNoticeWasAcknowledged: row.acknowledgedSafetyNotice,
          whenDischargedNoticeWasAcknowledged: row.acknowledgedDischargedNotice,
          whenReadmittedNoticeWasAcknowledged: row.acknowledgedReadmittedNotice,
          whenSendMessageNoticeWasAcknowledged: row.acknowledgedSendMessageNotice,
          whenSelfManagementNoticeWasAcknowledged: row.acknowledgedSelfManagementNotice,
          whenWelcomeNoticeWasAcknowledged: row.acknowledgedWelcomeNotice,
          whenAppIntroDismissedOrAcknowledged: row.appIntroDismissedOrAcknowledged,
        },
        ifReadable(row.registrationDate, parseTime),
        row.email,
        restoreGender(row.personGender),
        row.dateOfBirth,
        row.oneSignalExternalUserIdHash
          ? { oneSignal: { externalUserIdHash: row.oneSignalExternalUserIdHash } }
          : undefined,
      ),
  },
) {}
