import { CheckArgument } from '@ql/core/errors';

export interface PersonIdentity {
  readonly personId: string;
  readonly name: string;
}

export class Person {
  constructor(readonly identity: PersonIdentity) {
    CheckArgument.hasText(identity.personId);
    CheckArgument.hasText(identity.name);
  }
}
