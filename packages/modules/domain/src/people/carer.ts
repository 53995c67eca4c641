import { Person, type PersonIdentity } from './person';

export class Carer extends Person {
  constructor(
    identity: PersonIdentity,
    readonly isPrimary: boolean,
  ) {
    super(identity);
  }
}
