import { Clock } from './control/clock';
import type { Fault } from './control/faults';
import type { JournalEntry } from './control/journal';
import { sampleAccounts } from './samples/accounts';
import type { Account } from './patients/types';

export class Clinic {
  /** Every request, in the order in which they came. */
  readonly journal: JournalEntry[] = [];
  /** Tests add to them and take them away; of several that concern a request the first strikes. */
  readonly faults: Fault[] = [];
  readonly clock = new Clock();
  accounts: Account[] = [];
  /** By package id; the first where none is told. */
  packageVersions: Record<string, number> = {};

  constructor(readonly password: string) {
    this.reset();
  }

  /** Back to the samples. */
  reset() {
    this.journal.length = 0;
    this.faults.length = 0;
    this.clock.set(new Date());
    this.packageVersions = {};
    this.accounts = structuredClone(sampleAccounts).map((account) => ({
      ...account,
      password: this.password,
    }));
  }

  findAccount(userName: string): Account | undefined {
    return this.accounts.find((account) => account.userName === userName.toLowerCase());
  }

  account(userName: string): Account {
    const account = this.findAccount(userName);
    if (!account) throw new Error(`No sample account ${userName}`);
    return account;
  }
}
