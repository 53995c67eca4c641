import type { LinkHandler } from '@ql/application/links';
import type {
  AndroidNotificationChannelCreator,
  OSNotificationFactory,
} from '@ql/application/notifications';
import type { ApplicationConfig, SagaRow } from '@ql/application/start-up';
import type {
  AssessmentType,
  AssessmentTypeFrontendConfig,
  AssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';
import type { PrecompiledTemplatesInjector } from '@ql/domain/content';
import type { DiaryType, EntryType, EntryTypeSerialisationConfig } from '@ql/domain/diaries';
import type {
  DailyExercisePlanApiSerialisationConfig,
  DailyExercisePlanType,
  ExerciseSerialisationConfig,
  ExerciseType,
} from '@ql/domain/exercises';
import type { ExternalApp } from '@ql/domain/external-apps';
import type {
  InvoluntaryEventType,
  InvoluntaryEventTypeSerialisationConfig,
} from '@ql/domain/involuntary-events';
import type { MeasurementType, MeasurementTypeApiSerialiser } from '@ql/domain/measurements';
import type { MedicationDataFactories } from '@ql/domain/medication';
import type { AttachmentSerialisationConfig } from '@ql/domain/messages';
import type {
  FrequencySerialisationConfig,
  PatientTaskNotificationFactory,
  TaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import type { PDFFactoryCreator } from '@ql/domain/printing';
import type { ProgrammePlanFactory } from '@ql/domain/programmes';
import type {
  TrackingDiaryEntryType,
  TrackingDiaryEntryTypeSerialisationConfig,
  TrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import type {
  TransanalIrrigationType,
  TransanalIrrigationTypeSerialisationConfig,
} from '@ql/domain/transanal-irrigations';
import type { NotificationButtons } from '@ql/platform/notifications';
import type { AvailableChart } from '@ql/state/charts';
import type { ComponentType } from 'react';
import type { Reducer } from 'redux';

import type { DiaryTypeFrontendConfig, EntryTypeFrontendConfig } from '../diaries/registry';
import type { InformationCardScreenConfig } from '../information-cards/registry';
import type { InvoluntaryEventTypeFrontendConfig } from '../involuntary-events/registry';
import type { MeasurementTypeFrontendConfig } from '../measurements/registry';
import type { AttachmentFrontendConfig } from '../messages/registry';
import type { PatientTaskFrontendConfig } from '../patient-plan/registry';
import type { ProgrammeTaskFrontendConfig } from '../programmes/registry';
import type { Theme } from '../theme';
import type {
  TrackingDiaryEntryTypeFrontendConfig,
  TrackingDiaryTypeFrontendConfig,
} from '../tracking-diaries/registry';
import type { TransanalIrrigationTypeFrontendConfig } from '../transanal-irrigations/registry';

export interface AssessmentConfig {
  readonly assessmentTypes: readonly AssessmentType[];
  readonly assessmentTypeSerialisationConfigs: ReadonlyMap<
    AssessmentType,
    AssessmentTypeSerialisationConfig
  >;
  readonly assessmentTypeFrontendConfigs: ReadonlyMap<AssessmentType, AssessmentTypeFrontendConfig>;
  readonly assessmentCharts: ReadonlyMap<AssessmentType, AvailableChart>;
}

export interface DiaryConfig {
  readonly diaryTypes: readonly DiaryType[];
  readonly diaryTypeFrontendConfigs: ReadonlyMap<DiaryType, DiaryTypeFrontendConfig>;
  readonly entryTypes: readonly EntryType[];
  readonly entryTypeFrontendConfigs: ReadonlyMap<EntryType, EntryTypeFrontendConfig>;
  readonly entryTypeSerialisationConfigs: ReadonlyMap<EntryType, EntryTypeSerialisationConfig>;
  /** By the key of a diary type or tracking diary type. */
  readonly pdfFactoryCreators: ReadonlyMap<string, PDFFactoryCreator>;
}

export interface TrackingDiaryConfig {
  readonly trackingDiaryTypes: readonly TrackingDiaryType[];
  readonly trackingDiaryEntryTypes: readonly TrackingDiaryEntryType[];
  readonly trackingDiaryEntryTypeSerialisationConfigs: ReadonlyMap<
    TrackingDiaryEntryType,
    TrackingDiaryEntryTypeSerialisationConfig
  >;
  readonly trackingDiaryTypeFrontendConfigs: ReadonlyMap<
    TrackingDiaryType,
    TrackingDiaryTypeFrontendConfig
  >;
  readonly trackingDiaryEntryTypeFrontendConfigs: ReadonlyMap<
    TrackingDiaryEntryType,
    TrackingDiaryEntryTypeFrontendConfig
  >;
}

export interface ProgrammeConfig {
  readonly programmePlanFactories: readonly ProgrammePlanFactory[];
  readonly programmeTaskFrontendConfigs: ReadonlySet<ProgrammeTaskFrontendConfig>;
}

export interface MeasurementConfig {
  readonly measurementTypes: readonly MeasurementType[];
  readonly measurementTypeFrontendConfigs: ReadonlyMap<
    MeasurementType,
    MeasurementTypeFrontendConfig
  >;
  readonly measurementTypeApiSerialisers: ReadonlyMap<
    MeasurementType,
    MeasurementTypeApiSerialiser
  >;
  readonly measurementChartCreators: ReadonlyMap<MeasurementType, () => AvailableChart>;
}

export interface PatientTaskConfig {
  readonly patientTaskFrontendConfigs: ReadonlySet<PatientTaskFrontendConfig>;
  readonly patientTaskNotificationFactories: ReadonlySet<PatientTaskNotificationFactory>;
  readonly taskSerialisationConfigs: ReadonlySet<TaskSerialisationConfig>;
}

/**
 * All that tells one edition of the application from another. Lists are in the order of display;
 * link handlers in the order in which they are asked.
 */
export interface EditionConfig
  extends
    ApplicationConfig,
    AssessmentConfig,
    DiaryConfig,
    TrackingDiaryConfig,
    ProgrammeConfig,
    MeasurementConfig,
    PatientTaskConfig {
  readonly handlebarsPrecompiledTemplatesInjector: PrecompiledTemplatesInjector;
  readonly informationCardScreenConfigs: readonly InformationCardScreenConfig[];
  readonly attachmentDeserialisers: ReadonlyMap<string, AttachmentSerialisationConfig>;
  readonly attachmentFrontendConfigs: ReadonlyMap<string, AttachmentFrontendConfig>;
  readonly exercisePlanTypes: readonly DailyExercisePlanType[];
  readonly exercisePlanSerialisationConfig: ReadonlyMap<
    DailyExercisePlanType,
    DailyExercisePlanApiSerialisationConfig
  >;
  readonly exercisePlanFrontendConfigs: ReadonlyMap<DailyExercisePlanType, object>;
  readonly exerciseTypes: readonly ExerciseType[];
  readonly exerciseSerialisationConfig: ReadonlyMap<string, ExerciseSerialisationConfig>;
  readonly exerciseFrontendConfigs: ReadonlyMap<ExerciseType, object>;
  readonly frequencySerialisationConfigs: ReadonlySet<FrequencySerialisationConfig>;
  readonly involuntaryEventTypes: readonly InvoluntaryEventType[];
  readonly involuntaryEventTypeFrontendConfigs: ReadonlyMap<
    InvoluntaryEventType,
    InvoluntaryEventTypeFrontendConfig
  >;
  readonly involuntaryEventTypeSerialisationConfigs: ReadonlyMap<
    InvoluntaryEventType,
    InvoluntaryEventTypeSerialisationConfig
  >;
  readonly transanalIrrigationTypes: readonly TransanalIrrigationType[];
  readonly transanalIrrigationTypeSerialisationConfigs: ReadonlyMap<
    TransanalIrrigationType,
    TransanalIrrigationTypeSerialisationConfig
  >;
  readonly transanalIrrigationTypeFrontendConfigs: ReadonlyMap<
    TransanalIrrigationType,
    TransanalIrrigationTypeFrontendConfig
  >;
  readonly medicationDataFactories?: MedicationDataFactories;
  readonly quickLinkButtons: readonly ComponentType[];
  readonly theme: Theme;
  readonly sagas: readonly SagaRow['run'][];
  readonly appSpecificAndroidNotificationChannelCreators: readonly AndroidNotificationChannelCreator[];
  readonly appSpecificOSNotificationFactories: readonly OSNotificationFactory[];
  readonly appSpecificIOSNotificationCategories: readonly NotificationButtons[];
  readonly appSpecificReducers: ReadonlyMap<string, Reducer>;
  readonly linkHandlers: readonly LinkHandler[];
  readonly appSpecificDevTools: readonly ComponentType[];
  readonly externalApps: readonly ExternalApp[];
  readonly RootNavigator: ComponentType;
}
