/** "denied" can still be asked for; "blocked" is refused for good, and only the settings change it. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export interface Permission {
  readonly status: () => Promise<PermissionStatus>;
  /** Asks the patient, and answers with what they decided. */
  readonly request: () => Promise<PermissionStatus>;
}

export interface Permissions {
  readonly camera: Permission;
  /** To add events. */
  readonly calendar: Permission;
}
