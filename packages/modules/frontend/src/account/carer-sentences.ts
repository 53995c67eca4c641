import { toCommaSeperatedString } from '@ql/core/formatting';
import type { User } from '@ql/domain/people';

export function relationshipSentence({ isPatient, isPrimary, patient }: User): string {
  if (isPatient) return 'You are a <b>Patient</b>.';
  const role = isPrimary ? 'the <b>Primary carer</b>' : 'a <b>Carer</b>';
  return `You are ${role} of ${patient.identity.name}.`;
}

/** Nothing when nobody else cares for the patient. */
export function carersSentence(user: User): string | undefined {
  const { isPatient, isPrimary, primary, identity } = user;
  const colleagues = user.carers.filter((carer) => carer.identity.personId !== identity.personId);
  if (colleagues.length === 0) return undefined;

  const others = toCommaSeperatedString(
    colleagues.filter((carer) => !carer.isPrimary).map((carer) => carer.identity.name),
  );
  if (isPrimary) return `${isPatient ? 'Your carers' : 'The other carers'} are ${others}.`;
  const [your, yourOther] = isPatient ? ['Your', 'your other'] : ['The', 'the other'];
  const rest = others && ` and ${yourOther} carers are ${others}`;
  return `${your} Primary carer is ${primary.identity.name}${rest}.`;
}

export function managementSentence({ isPatient, isPrimary, primary, patient }: User): string {
  const { name } = patient.identity;
  if (isPrimary) {
    const whom = isPatient ? 'yourself and your carers' : `${name} and their carers`;
    return `You can manage ${whom}.`;
  }
  const [your, whom] = isPatient ? ['your', 'you and your'] : ['the', `${name} and their`];
  return `As ${your} Primary carer, only ${primary.identity.name} can manage ${whom} carers.`;
}
