import type { LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';
import { CheckArgument, IllegalArgumentError, IllegalStateError } from '@ql/core/errors';

import type { Carer } from './carer';
import type { Patient } from './patient';
import { Person, type PersonIdentity } from './person';

export const PersonGenderEnum = createEnum('PersonGender', {
  FEMALE: new EnumValue('Female'),
  MALE: new EnumValue('Male'),
});
export type PersonGenderEnum = MemberOf<typeof PersonGenderEnum>;

const NOTICES = [
  'whenSafetyNoticeWasAcknowledged',
  'whenDischargedNoticeWasAcknowledged',
  'whenReadmittedNoticeWasAcknowledged',
  'whenSendMessageNoticeWasAcknowledged',
  'whenSelfManagementNoticeWasAcknowledged',
  'whenWelcomeNoticeWasAcknowledged',
  'whenAppIntroDismissedOrAcknowledged',
] as const;

export type Acknowledgements = {
  readonly [Notice in (typeof NOTICES)[number]]?: LocalDateTime;
};

export interface UserVerifications {
  readonly oneSignal: { readonly externalUserIdHash: string };
}

/** Who is signed in: the patient, or one of the patient's carers. */
export class User extends Person {
  constructor(
    readonly quarroUserAccountId: string,
    identity: PersonIdentity,
    readonly preferredName: string,
    readonly patient: Patient,
    readonly carers: readonly Carer[],
    readonly acknowledgements: Acknowledgements,
    readonly registrationDate: ZonedDateTime | undefined,
    readonly email?: string,
    readonly personGender?: PersonGenderEnum,
    readonly dateOfBirth?: LocalDate,
    readonly verifications?: UserVerifications,
  ) {
    super(identity);
    CheckArgument.hasText(quarroUserAccountId);
    CheckArgument.hasText(preferredName);
    if (carers.filter(({ isPrimary }) => isPrimary).length > 1) {
      throw new IllegalArgumentError('Cannot have more than one primary carer');
    }
    if (acknowledgements.whenDischargedNoticeWasAcknowledged && !patient.isDischarged()) {
      throw new IllegalArgumentError(
        'Cannot have a non-discharged patient with an acknowledged discharged notice',
      );
    }
    if (acknowledgements.whenReadmittedNoticeWasAcknowledged && patient.isDischarged()) {
      throw new IllegalArgumentError(
        'Cannot have a discharged patient with an acknowledged readmitted notice',
      );
    }
  }

  get person(): Patient | Carer | undefined {
    return [this.patient, ...this.carers].find(
      ({ identity }) => identity.personId === this.identity.personId,
    );
  }

  get isPatient(): boolean {
    return this.person === this.patient;
  }

  get isCarer(): boolean {
    return this.person !== undefined && !this.isPatient;
  }

  get primary(): Patient | Carer {
    return this.carers.find(({ isPrimary }) => isPrimary) ?? this.patient;
  }

  get isPrimary(): boolean {
    return this.person === this.primary;
  }

  with(changes: { patient?: Patient; acknowledgements?: Acknowledgements }): User {
    return new User(
      this.quarroUserAccountId,
      this.identity,
      this.preferredName,
      changes.patient ?? this.patient,
      this.carers,
      changes.acknowledgements ?? this.acknowledgements,
      this.registrationDate,
      this.email,
      this.personGender,
      this.dateOfBirth,
      this.verifications,
    );
  }

  /** Nothing is withdrawn, and only a later moment replaces the recorded one. */
  updateAcknowledgements(changes: Acknowledgements): User {
    const discharged = this.patient.isDischarged();
    if (changes.whenDischargedNoticeWasAcknowledged && !discharged) {
      throw new IllegalStateError(
        'Cannot acknowledge discharged notice for non-discharged patient',
      );
    }
    if (changes.whenReadmittedNoticeWasAcknowledged && discharged) {
      throw new IllegalStateError('Cannot acknowledge readmitted notice for discharged patient');
    }
    const acknowledgements = Object.fromEntries(
      NOTICES.map((notice) => [notice, later(this.acknowledgements[notice], changes[notice])]),
    );
    return this.with({ acknowledgements });
  }
}

function later(recorded: LocalDateTime | undefined, given: LocalDateTime | undefined) {
  return recorded && !given?.isAfter(recorded) ? recorded : given;
}
