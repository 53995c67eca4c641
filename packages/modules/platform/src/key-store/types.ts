/** Secrets by name: read without asking the patient, from the first unlock of the phone on. */
export interface KeyStore {
  get(name: string): Promise<string | undefined>;
  set(name: string, value: string): Promise<void>;
  /** A missing item is deleted already. */
  delete(name: string): Promise<void>;
  list(): Promise<string[]>;
}
