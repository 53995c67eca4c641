import { registerAssessmentType } from '@ql/domain/assessments';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import {
  registerDailyExercisePlanType,
  registerExerciseSerialisationConfig,
} from '@ql/domain/exercises';
import { registerExternalApp } from '@ql/domain/external-apps';
import { registerInvoluntaryEventType } from '@ql/domain/involuntary-events';
import { registerMeasurementType } from '@ql/domain/measurements';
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
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { registerTransanalIrrigationType } from '@ql/domain/transanal-irrigations';

import {
  registerDiaryTypeFrontendConfig,
  registerEntryTypeFrontendConfig,
} from '../diaries/registry';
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

function registerEach<Key, Value>(
  entries: ReadonlyMap<Key, Value>,
  register: (key: Key, value: Value) => void,
) {
  for (const [key, value] of entries) register(key, value);
}

/** One row tells a type and how it looks. */
function registerTypes<Type, Look>(
  rows: ReadonlyMap<Type, Look>,
  registerType: (type: Type) => void,
  registerLook: (type: Type, look: Look) => void,
) {
  [...rows.keys()].forEach(registerType);
  registerEach(rows, registerLook);
}

function registerMedicationData({ medicationData: data }: EditionConfig) {
  if (!data) return;
  registerFormsDataFetch(data.forms);
  registerRoutesDataFetch(data.routes);
  registerProductsDataFetch(data.products);
}

/** Fills the container and the registries, before any workflow or screen asks them. */
export function injectDependencies(config: EditionConfig) {
  console.log('🚀 Inject vesk dependencies');
  populateContainer(config);
  config.assessments.forEach(registerAssessmentType);
  registerTypes(config.diaries, registerDiaryType, registerDiaryTypeFrontendConfig);
  registerTypes(config.diaryEntries, registerEntryType, registerEntryTypeFrontendConfig);
  registerTypes(
    config.trackingDiaries,
    registerTrackingDiaryType,
    registerTrackingDiaryTypeFrontendConfig,
  );
  registerTypes(
    config.trackingDiaryEntries,
    registerTrackingDiaryEntryType,
    registerTrackingDiaryEntryTypeFrontendConfig,
  );
  registerEach(config.pdfFactories, registerPDFFactory);
  config.exercisePlans.forEach(registerDailyExercisePlanType);
  registerEach(config.exerciseSerialisationConfigs, registerExerciseSerialisationConfig);
  registerTypes(
    config.involuntaryEvents,
    registerInvoluntaryEventType,
    registerInvoluntaryEventTypeFrontendConfig,
  );
  registerTypes(
    config.transanalIrrigations,
    registerTransanalIrrigationType,
    registerTransanalIrrigationTypeFrontendConfig,
  );
  registerTypes(
    config.measurements,
    registerMeasurementType,
    registerMeasurementTypeFrontendConfig,
  );
  registerEach(config.attachmentDeserialisers, registerAttachmentSerialisationConfig);
  registerEach(config.attachments, registerAttachmentFrontendConfig);
  registerMedicationData(config);
  config.programmeTasks.forEach(registerProgrammeTaskFrontendConfig);
  config.programmePlans.forEach(registerProgrammePlanFactory);
  config.externalApps.forEach(registerExternalApp);
  config.informationCards.forEach(registerInformationCardScreenConfig);
  addChartsToContainer(config);
  config.frequencySerialisationConfigs.forEach(registerFrequencySerialisationConfig);
  config.taskSerialisationConfigs.forEach(registerTaskSerialisationConfig);
  config.patientTasks.forEach(registerPatientTaskFrontendConfig);
  config.patientTaskNotifications.forEach(registerPatientTaskNotificationFactory);
}
