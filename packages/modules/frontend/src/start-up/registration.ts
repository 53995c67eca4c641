import { fillRegistriesBy } from '@ql/core/registries';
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

import { registerDiaryLook, registerEntryLook } from '../diaries/registry';
import { registerHelp } from '../information-cards/registry';
import { registerInvoluntaryEventLook } from '../involuntary-events/registry';
import { registerMeasurementLook } from '../measurements/registry';
import { registerAttachmentLook } from '../messages/registry';
import { registerPatientTaskLook } from '../patient-plan/registry';
import { registerProgrammeTaskLook } from '../programmes/registry';
import { registerTrackingDiaryLook, registerTrackingEntryLook } from '../tracking-diaries/registry';
import { registerTransanalIrrigationLook } from '../transanal-irrigations/registry';
import { populateContainer } from './bindings';
import type { Catalogue, EditionConfig } from './edition';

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

function registerCatalogue(catalogue: Catalogue) {
  catalogue.assessments.forEach(registerAssessmentType);
  registerTypes(catalogue.diaries, registerDiaryType, registerDiaryLook);
  registerTypes(catalogue.diaryEntries, registerEntryType, registerEntryLook);
  registerTypes(catalogue.trackingDiaries, registerTrackingDiaryType, registerTrackingDiaryLook);
  registerTypes(
    catalogue.trackingDiaryEntries,
    registerTrackingDiaryEntryType,
    registerTrackingEntryLook,
  );
  registerEach(catalogue.pdfFactories, registerPDFFactory);
  catalogue.exercisePlans.forEach(registerDailyExercisePlanType);
  registerEach(catalogue.exerciseSerialisationConfigs, registerExerciseSerialisationConfig);
  registerTypes(
    catalogue.involuntaryEvents,
    registerInvoluntaryEventType,
    registerInvoluntaryEventLook,
  );
  registerTypes(
    catalogue.transanalIrrigations,
    registerTransanalIrrigationType,
    registerTransanalIrrigationLook,
  );
  registerTypes(catalogue.measurements, registerMeasurementType, registerMeasurementLook);
  registerEach(catalogue.attachmentDeserialisers, registerAttachmentSerialisationConfig);
  registerEach(catalogue.attachments, registerAttachmentLook);
  catalogue.programmeTasks.forEach(registerProgrammeTaskLook);
  catalogue.programmePlans.forEach(registerProgrammePlanFactory);
  catalogue.externalApps.forEach(registerExternalApp);
  catalogue.informationCards.forEach(registerHelp);
  catalogue.frequencySerialisationConfigs.forEach(registerFrequencySerialisationConfig);
  catalogue.taskSerialisationConfigs.forEach(registerTaskSerialisationConfig);
  catalogue.patientTasks.forEach(registerPatientTaskLook);
  catalogue.patientTaskNotifications.forEach(registerPatientTaskNotificationFactory);
}

function registerMedicationData({ medicationData: data }: EditionConfig) {
  if (!data) return;
  registerFormsDataFetch(data.forms);
  registerRoutesDataFetch(data.routes);
  registerProductsDataFetch(data.products);
}

/** Fills the container, before any workflow or screen asks it. */
export function injectDependencies(config: EditionConfig) {
  console.log('🚀 Inject vesk dependencies');
  populateContainer(config);
  registerMedicationData(config);
  fillRegistriesBy(() => registerCatalogue(config.catalogue()));
}
