import type { LinkHandler } from '@ql/application/links';
import type {
  AndroidNotificationChannelCreator,
  OSNotificationFactory,
} from '@ql/application/notifications';
import type { ApplicationConfig, SagaRow } from '@ql/application/start-up';
import type { AssessmentType } from '@ql/domain/assessments';
import type { DiaryType, EntryType } from '@ql/domain/diaries';
import type { DailyExercisePlanType, ExerciseSerialisationConfig } from '@ql/domain/exercises';
import type { ExternalApp } from '@ql/domain/external-apps';
import type { InvoluntaryEventType } from '@ql/domain/involuntary-events';
import type { MeasurementType } from '@ql/domain/measurements';
import type { MedicationDataFactories } from '@ql/domain/medication';
import type { AttachmentSerialisationConfig } from '@ql/domain/messages';
import type {
  FrequencySerialisationConfig,
  PatientTaskNotificationFactory,
  TaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import type { PDFFactory } from '@ql/domain/printing';
import type { ProgrammePlanFactory } from '@ql/domain/programmes';
import type { TrackingDiaryEntryType, TrackingDiaryType } from '@ql/domain/tracking-diaries';
import type { TransanalIrrigationType } from '@ql/domain/transanal-irrigations';
import type { NotificationButtons } from '@ql/platform/notifications';
import type { AvailableChart } from '@ql/state/charts';
import type { ComponentType } from 'react';
import type { Reducer } from 'redux';

import type { LegalInformation } from '../account/legal/legal-information';
import type { DiaryLook, EntryLook } from '../diaries/registry';
import type { Help } from '../information-cards/registry';
import type { InvoluntaryEventLook } from '../involuntary-events/registry';
import type { MeasurementLook } from '../measurements/registry';
import type { AttachmentLook } from '../messages/registry';
import type { PatientTaskLook } from '../patient-plan/registry';
import type { ProgrammeTaskLook } from '../programmes/registry';
import type { Theme } from '../theme';
import type { TrackingDiaryLook, TrackingEntryLook } from '../tracking-diaries/registry';
import type { TransanalIrrigationLook } from '../transanal-irrigations/registry';

/** All kinds of things that an edition knows, each list in the order of display. */
export interface Catalogue {
  readonly assessments: readonly AssessmentType[];
  readonly assessmentCharts: ReadonlyMap<AssessmentType, AvailableChart>;
  readonly diaries: ReadonlyMap<DiaryType, DiaryLook>;
  readonly diaryEntries: ReadonlyMap<EntryType, EntryLook>;
  readonly trackingDiaries: ReadonlyMap<TrackingDiaryType, TrackingDiaryLook>;
  readonly trackingDiaryEntries: ReadonlyMap<TrackingDiaryEntryType, TrackingEntryLook>;
  /** By the key of a diary type or tracking diary type. */
  readonly pdfFactories: ReadonlyMap<string, PDFFactory>;
  readonly measurements: ReadonlyMap<MeasurementType, MeasurementLook>;
  readonly involuntaryEvents: ReadonlyMap<InvoluntaryEventType, InvoluntaryEventLook>;
  readonly transanalIrrigations: ReadonlyMap<TransanalIrrigationType, TransanalIrrigationLook>;
  readonly exercisePlans: readonly DailyExercisePlanType[];
  readonly exerciseSerialisationConfigs: ReadonlyMap<string, ExerciseSerialisationConfig>;
  readonly programmePlans: readonly ProgrammePlanFactory[];
  readonly programmeTasks: readonly ProgrammeTaskLook[];
  readonly patientTasks: readonly PatientTaskLook[];
  readonly patientTaskNotifications: readonly PatientTaskNotificationFactory[];
  readonly taskSerialisationConfigs: readonly TaskSerialisationConfig[];
  readonly frequencySerialisationConfigs: readonly FrequencySerialisationConfig[];
  readonly informationCards: readonly Help[];
  readonly attachmentDeserialisers: ReadonlyMap<string, AttachmentSerialisationConfig>;
  readonly attachments: ReadonlyMap<string, AttachmentLook>;
  readonly externalApps: readonly ExternalApp[];
}

/**
 * All that tells one edition of the application from another. Link handlers stand in the order in which they are asked.
 */
export interface EditionConfig extends ApplicationConfig {
  /** Asked for after the login form, which can do without its hundreds of modules. */
  readonly catalogue: () => Catalogue;
  readonly medicationData?: MedicationDataFactories;
  readonly quickLinks: readonly ComponentType[];
  readonly links: readonly LinkHandler[];
  readonly androidNotificationChannels: readonly AndroidNotificationChannelCreator[];
  readonly notificationFactories: readonly OSNotificationFactory[];
  readonly iosNotificationCategories: readonly NotificationButtons[];
  readonly sagas: readonly SagaRow['run'][];
  readonly reducers: ReadonlyMap<string, Reducer>;
  readonly developerTools: readonly ComponentType[];
  readonly legalInformation: LegalInformation;
  readonly theme: Theme;
  readonly RootNavigator: ComponentType;
}
