import type { User } from '@ql/domain/people';
import { IncorrectUserError } from '@ql/domain/sign-in';
import type { Database } from '@ql/persistence/database';
import { StoredPatient, StoredUser } from '@ql/persistence/people';
import { StoredKeyValueItem } from '@ql/persistence/products';

const WAS_CARER = 'LAST_USER_WAS_CARER';

function wasCarer(database: Database): boolean {
  const [user] = database.objects(StoredUser);
  const [patient] = database.objects(StoredPatient);
  if (user) return user.personId !== patient?.personId;
  return database.object(StoredKeyValueItem, WAS_CARER)?.value === 'true';
}

/** A logout leaves the patient stored, but not the user. Takes part in its write. */
export function keepWhetherCarer(database: Database) {
  const value = String(wasCarer(database));
  database.create(StoredKeyValueItem, { key: WAS_CARER, value }, 'update');
}

/** What waits in the outbox was recorded for the stored patient, and would reach the other's file. */
export function refuseOtherPatient(database: Database, { isPatient, patient }: User) {
  const [stored] = database.objects(StoredPatient);
  const { personId } = patient.identity;
  if (!stored || stored.personId === personId) return;
  // Nothing says that a patient's own person keeps one id for ever.
  if (isPatient && !wasCarer(database)) return;
  throw new IncorrectUserError(stored.personId, personId);
}
