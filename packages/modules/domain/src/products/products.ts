export interface AssignedProduct {
  readonly id: string;
  readonly name: string;
  readonly logo: string;
  readonly hidden: boolean;
}

export const MessagingProductOption = {
  UnidirectionalClinicToPatientOnly: 'UnidirectionalClinicToPatientOnly',
  Bidirectional: 'Bidirectional',
  BidirectionalAllowingPatientFileAttachmentUploads:
    'BidirectionalAllowingPatientFileAttachmentUploads',
  Disabled: 'Disabled',
} as const;
export type MessagingProductOption = keyof typeof MessagingProductOption;

export interface ContentProductOption {
  readonly id: string;
  readonly packageId: string;
  readonly resourceLocation: string;
}

export interface ProgrammeProductOption {
  readonly id: string;
  readonly version: number;
  readonly href: string;
}

/** What the assigned products switch on. It is stored as JSON. */
export interface ProductOptions {
  readonly assessments: readonly string[];
  readonly content: readonly ContentProductOption[];
  readonly diaries: readonly string[];
  readonly trackingDiaries: readonly string[];
  readonly episodes: readonly string[];
  readonly exercises: readonly string[];
  readonly goals: boolean;
  readonly involuntaryEvents: readonly string[];
  readonly measures: readonly string[];
  readonly medication: boolean;
  readonly messaging: MessagingProductOption;
  readonly programmes: readonly ProgrammeProductOption[];
  readonly appsWithAccessTo: readonly string[];
  readonly qlra: { readonly gripStrengthMeasurement: boolean; readonly thermalImage: boolean };
  readonly pelvicDuradu: { readonly transanalIrrigation: boolean };
  readonly mentalDuradu: { readonly cbtSymptomTrackers: boolean };
  readonly carers: boolean;
}

export const nothingAssigned: ProductOptions = {
  assessments: [],
  content: [],
  diaries: [],
  trackingDiaries: [],
  episodes: [],
  exercises: [],
  goals: false,
  involuntaryEvents: [],
  measures: [],
  medication: false,
  messaging: MessagingProductOption.Disabled,
  programmes: [],
  appsWithAccessTo: [],
  qlra: { gripStrengthMeasurement: false, thermalImage: false },
  pelvicDuradu: { transanalIrrigation: false },
  mentalDuradu: { cbtSymptomTrackers: false },
  carers: false,
};
