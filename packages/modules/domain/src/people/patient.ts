import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';

import type { Clinic } from './clinic';
import { Person, type PersonIdentity } from './person';

export class Patient extends Person {
  constructor(
    identity: PersonIdentity,
    readonly clinic: Clinic,
    readonly whenDischarged?: ZonedDateTime,
    readonly whenReadmitted?: ZonedDateTime,
  ) {
    super(identity);
    if (whenDischarged && whenReadmitted) {
      throw new IllegalArgumentError('whenDischarged and whenReadmitted cannot both be set');
    }
  }

  isDischarged(): boolean {
    return this.whenDischarged !== undefined;
  }

  isReadmitted(): boolean {
    return this.whenReadmitted !== undefined;
  }

  markAsReadmitted(when: ZonedDateTime): Patient {
    if (this.isDischarged()) {
      throw new IllegalStateError('Cannot mark a discharged patient as readmitted');
    }
    return new Patient(this.identity, this.clinic, undefined, when);
  }
}

export const patientClinicIsInOrthopaedicDomain = ({ clinic }: Patient) =>
  clinic.domain === 'ORTHOPAEDIC';
