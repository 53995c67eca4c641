import { Refusal } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import { signedInAccount } from '../identity/tokens';

/** The account that a request came from; it sees no other patient than its own. */
export function accountOfRequest(request: ClinicRequest) {
  const account = signedInAccount(request);
  const { personId = account.patient.personId } = request.params;
  if (personId !== account.patient.personId) throw new Refusal(403, 'Not your patient');
  return account;
}
