import {
  registerAssessmentType,
  registerAssessmentTypeFrontendConfig,
  registerAssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';
import {
  registerDiaryType,
  registerEntryType,
  registerEntryTypeSerialisationConfig,
} from '@ql/domain/diaries';
import {
  registerDailyExercisePlanSerialisationConfig,
  registerDailyExercisePlanType,
  registerExerciseSerialisationConfig,
  registerExerciseType,
} from '@ql/domain/exercises';
import { registerExternalApp } from '@ql/domain/external-apps';
import {
  registerInvoluntaryEventType,
  registerInvoluntaryEventTypeSerialisationConfig,
} from '@ql/domain/involuntary-events';
import {
  registerMeasurementType,
  registerMeasurementTypeApiSerialiser,
} from '@ql/domain/measurements';
import {
  registerFormsDataFetch,
  registerProductsDataFetch,
  registerRoutesDataFetch,
} from '@ql/domain/medication';
import { registerAttachmentSerialisationConfig } from '@ql/domain/messages';
import {
  registerFrequencySerialisationConfig,
  registerPatientTaskNotificationFactory,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { registerPDFFactory } from '@ql/domain/printing';
import { registerProgrammePlanFactory } from '@ql/domain/programmes';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryEntryTypeSerialisationConfig,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import {
  registerTransanalIrrigationType,
  registerTransanalIrrigationTypeSerialisationConfig,
} from '@ql/domain/transanal-irrigations';

import {
  registerDiaryTypeFrontendConfig,
  registerEntryTypeFrontendConfig,
} from '../diaries/registry';
import {
  registerDailyExercisePlanTypeFrontendConfig,
  registerExerciseTypeFrontendConfig,
} from '../exercises/registry';
import { registerInformationCardScreenConfig } from '../information-cards/registry';
import { registerInvoluntaryEventTypeFrontendConfig } from '../involuntary-events/registry';
import { registerMeasurementTypeFrontendConfig } from '../measurements/registry';
import { registerAttachmentFrontendConfig } from '../messages/registry';
import { registerPatientTaskFrontendConfig } from '../patient-plan/registry';
import { registerProgrammeTaskFrontendConfig } from '../programmes/registry';
import {
  registerTrackingDiaryEntryTypeFrontendConfig,
  registerTrackingDiaryTypeFrontendConfig,
} from '../tracking-diaries/registry';
import { registerTransanalIrrigationTypeFrontendConfig } from '../transanal-irrigations/registry';
import { addChartsToContainer, populateContainer } from './bindings';
import type { EditionConfig } from './edition';

function registerPDFFactories(config: EditionConfig) {
  for (const [key, create] of config.pdfFactoryCreators) {
    registerPDFFactory(key, create(config.handlebarsPrecompiledTemplatesInjector));
  }
}

function registerEach<Key, Value>(
  entries: ReadonlyMap<Key, Value>,
  register: (key: Key, value: Value) => void,
) {
  for (const [key, value] of entries) register(key, value);
}

function registerAssessments(config: EditionConfig) {
  config.assessmentTypes.forEach(registerAssessmentType);
  registerEach(
    config.assessmentTypeSerialisationConfigs,
    registerAssessmentTypeSerialisationConfig,
  );
  registerEach(config.assessmentTypeFrontendConfigs, registerAssessmentTypeFrontendConfig);
}

function registerDiaries(config: EditionConfig) {
  config.diaryTypes.forEach(registerDiaryType);
  registerEach(config.diaryTypeFrontendConfigs, registerDiaryTypeFrontendConfig);
  config.entryTypes.forEach(registerEntryType);
  registerEach(config.entryTypeFrontendConfigs, registerEntryTypeFrontendConfig);
  registerEach(config.entryTypeSerialisationConfigs, registerEntryTypeSerialisationConfig);
}

function registerTrackingDiaries(config: EditionConfig) {
  config.trackingDiaryTypes.forEach(registerTrackingDiaryType);
  registerEach(config.trackingDiaryTypeFrontendConfigs, registerTrackingDiaryTypeFrontendConfig);
  config.trackingDiaryEntryTypes.forEach(registerTrackingDiaryEntryType);
  registerEach(
    config.trackingDiaryEntryTypeFrontendConfigs,
    registerTrackingDiaryEntryTypeFrontendConfig,
  );
  registerEach(
    config.trackingDiaryEntryTypeSerialisationConfigs,
    registerTrackingDiaryEntryTypeSerialisationConfig,
  );
}

function registerExercises(config: EditionConfig) {
  config.exercisePlanTypes.forEach(registerDailyExercisePlanType);
  registerEach(
    config.exercisePlanSerialisationConfig,
    registerDailyExercisePlanSerialisationConfig,
  );
  registerEach(config.exercisePlanFrontendConfigs, registerDailyExercisePlanTypeFrontendConfig);
  config.exerciseTypes.forEach(registerExerciseType);
  registerEach(config.exerciseFrontendConfigs, registerExerciseTypeFrontendConfig);
  registerEach(config.exerciseSerialisationConfig, registerExerciseSerialisationConfig);
}

function registerInvoluntaryEvents(config: EditionConfig) {
  config.involuntaryEventTypes.forEach(registerInvoluntaryEventType);
  registerEach(
    config.involuntaryEventTypeFrontendConfigs,
    registerInvoluntaryEventTypeFrontendConfig,
  );
  registerEach(
    config.involuntaryEventTypeSerialisationConfigs,
    registerInvoluntaryEventTypeSerialisationConfig,
  );
}

function registerTransanalIrrigationTypes(config: EditionConfig) {
  config.transanalIrrigationTypes.forEach(registerTransanalIrrigationType);
  registerEach(
    config.transanalIrrigationTypeSerialisationConfigs,
    registerTransanalIrrigationTypeSerialisationConfig,
  );
  registerEach(
    config.transanalIrrigationTypeFrontendConfigs,
    registerTransanalIrrigationTypeFrontendConfig,
  );
}

function registerMessageAttachments(config: EditionConfig) {
  registerEach(config.attachmentDeserialisers, registerAttachmentSerialisationConfig);
  registerEach(config.attachmentFrontendConfigs, registerAttachmentFrontendConfig);
}

function registerMeasurements(config: EditionConfig) {
  config.measurementTypes.forEach(registerMeasurementType);
  registerEach(config.measurementTypeFrontendConfigs, registerMeasurementTypeFrontendConfig);
  registerEach(config.measurementTypeApiSerialisers, registerMeasurementTypeApiSerialiser);
}

function registerMedicationDataFactories({ medicationDataFactories: factories }: EditionConfig) {
  if (!factories) return;
  registerFormsDataFetch(factories.forms);
  registerRoutesDataFetch(factories.routes);
  registerProductsDataFetch(factories.products);
}

function registerExternalApps(config: EditionConfig) {
  config.externalApps.forEach(registerExternalApp);
}

/** Fills the container and the registries, before any workflow or screen asks them. */
export function injectDependencies(config: EditionConfig) {
  console.log('🚀 Inject vesk dependencies');
  populateContainer(config);
  registerPDFFactories(config);
  registerAssessments(config);
  registerDiaries(config);
  registerTrackingDiaries(config);
  registerExercises(config);
  config.frequencySerialisationConfigs.forEach(registerFrequencySerialisationConfig);
  registerInvoluntaryEvents(config);
  registerTransanalIrrigationTypes(config);
  registerMessageAttachments(config);
  registerMeasurements(config);
  registerMedicationDataFactories(config);
  config.programmeTaskFrontendConfigs.forEach(registerProgrammeTaskFrontendConfig);
  config.programmePlanFactories.forEach(registerProgrammePlanFactory);
  registerExternalApps(config);
  config.informationCardScreenConfigs.forEach(registerInformationCardScreenConfig);
  addChartsToContainer(config);
  config.taskSerialisationConfigs.forEach(registerTaskSerialisationConfig);
  config.patientTaskFrontendConfigs.forEach(registerPatientTaskFrontendConfig);
  config.patientTaskNotificationFactories.forEach(registerPatientTaskNotificationFactory);
}
