export interface Person {
  personId: string;
  name: string;
}

export interface Patient extends Person {
  clinic: ClinicDetails;
  carers: (Person & { isPrimary: boolean })[];
  products: { id: string; name: string; hidden: boolean }[];
  /** By option key; only the values of content keys are read. */
  options: Record<string, { packageId?: string; apps?: string[] }>;
  whenDischarged?: string;
  messages: Message[];
  files: SharedFile[];
  plan: object;
  trackingDiaries: TrackingDiary[];
  /** Everything that the patient's side has sent, by its location. */
  records: Record<string, unknown>;
}

export interface SharedFile {
  id: string;
  name: string;
  mimeType: string;
  whenCreated: string;
  content: Uint8Array;
}

interface ContentIdentity {
  id: string;
  packageId: string;
  title: string;
  subtitle?: string;
}

type Attachment =
  | {
      type: 'APPOINTMENT';
      name: string;
      whenStarting: string;
      appointmentType?: 'OUTPATIENT' | 'INVESTIGATION' | 'TREATMENT';
      whereTakingPlace?: string;
      duration?: string;
    }
  | { type: 'READING-LIST'; content: ContentIdentity[] }
  | {
      type: 'BASIC-EXERCISE-PLAN';
      exercises: { instructions?: string; contentIdentity: ContentIdentity }[];
    }
  | { type: 'FILES'; fileIds: string[] };

export interface Message {
  id: string;
  sender: { patient: Person } | { staffMember: Person } | { carer: Person };
  whenSent: string;
  whenFirstOpened?: string;
  subject: string;
  body?: string;
  attachments?: Attachment[];
}

export interface TrackingDiary {
  id: string;
  type: string;
  whenStarted: string;
  whenCreated: string;
  /** Raised by every change; each plan and entry keeps the number of its own last one. */
  latestUpdateNumber: number;
  plans: TrackingPlan[];
  entries: TrackingEntry[];
}

export interface TrackingPlan {
  id: string;
  effectiveFrom: string;
  whenCreated: string;
  notes?: string;
  plannedDays: string[];
  plannedTime: string;
}

export interface TrackingEntry {
  id: string;
  type: string;
  updateNumber: number;
  whenCreated: string;
  createdBy: Person;
  latestRevision?: {
    id: string;
    when: string;
    whenCreated: string;
    createdBy: Person;
    responses: Record<string, unknown>;
  };
  removed?: { whenRemoved: string; removedBy: Person };
}

export interface ClinicDetails {
  clinicId: string;
  name: string;
  address: string;
  domain: string;
  logo: string;
  publicContactEmailAddress?: string;
  publicContactTelephoneNumber?: string;
}

export interface Account {
  /** In lower case. */
  userName: string;
  password: string;
  type: 'PATIENT' | 'CARER';
  accountId: string;
  preferredName: string;
  person: Person & {
    registrationDate: string;
    personGender?: string;
    dateOfBirth?: string;
  };
  /** A carer's account has the same patient as the patient's own. */
  patient: Patient;
  token: {
    lifetimeInSeconds: number;
    signedBy: 'clinic' | 'stranger';
    /** Written over the claims of a sound token; null leaves a claim out. */
    claims: Record<string, unknown>;
  };
  /** Times of wrong passwords, in milliseconds. */
  failedLogins: number[];
}
