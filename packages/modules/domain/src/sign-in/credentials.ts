export interface Credentials {
  readonly username: string;
  /** Absent after a logout, which leaves the name for the next one. */
  readonly password?: string;
}
