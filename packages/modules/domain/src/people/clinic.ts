import { CheckArgument, type HTTPURL } from '@ql/core/errors';

export interface ClinicAddress {
  readonly lines: readonly string[];
}

export interface PublicContact {
  readonly emailAddress?: string;
  readonly telephoneNumber?: string;
}

export class Clinic {
  readonly address: ClinicAddress;
  readonly publicContact: PublicContact;

  constructor(
    readonly id: string,
    readonly name: string,
    address: string,
    readonly logo: HTTPURL | undefined,
    readonly domain: string,
    emailAddress?: string,
    telephoneNumber?: string,
  ) {
    CheckArgument.hasText(id);
    CheckArgument.hasText(name);
    this.address = { lines: address.split('\n') };
    this.publicContact = { emailAddress, telephoneNumber };
  }
}
