import { kebabCase, sentenceCase } from '@ql/core/formatting';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import {
  bowelDiary,
  diabetesDiary,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  fiveAspectsDiary,
  thoughtDiary,
  type DefinedDiary,
} from '@ql/frontend/diaries';
import {
  BackgroundPinchlyQuickLink,
  IconBowel,
  IconCBTSymptoms,
  IconDiaries,
  IconFlare,
  IconGoals,
  IconIrrigation,
  IconLeaks,
  IconMeasurements,
  IconMedication,
  IconPatients,
  IconPinchlyConnect,
  IconPrehabDailyExercise,
} from '@ql/frontend/drawings';
import { bladderSymptoms, bowelSymptoms } from '@ql/frontend/involuntary-events';
import { psa, weight } from '@ql/frontend/measurements';
import { createQuickLinkButton, type QuickLink } from '@ql/frontend/today';
import { injectionDiary } from '@ql/frontend/tracking-diaries';
import { prehabDailyExerciseAssessmentType } from '@ql/questionnaires/daily-exercise';
import { assessmentActions } from '@ql/state/assessments';
import { activeDiariesSelector } from '@ql/state/diaries';
import { externalAppsActions } from '@ql/state/external-apps';
import { hasGoalsSelector } from '@ql/state/goals';
import { availableInvoluntaryEventTypesSelector } from '@ql/state/involuntary-events';
import { availableMeasuresSelector } from '@ql/state/measurements';
import { hasMedicationSelector } from '@ql/state/medication';
import { assignedProductOptionsSelector } from '@ql/state/products';
import { activeTrackingDiaryByTypeSelector } from '@ql/state/tracking-diaries';

const diaryLink = (id: string, { type: { key, name } }: DefinedDiary): QuickLink => ({
  id,
  name,
  Icon: IconDiaries,
  isAvailable: (state) => activeDiariesSelector(state)?.has(key) ?? false,
  open({ push }, store) {
    const diary = activeDiariesSelector(store.getState())?.get(key);
    if (diary) push('Diaries_ViewDiary', { id: diary.id });
  },
});

const measurementLink = (id: string, { type, look }: typeof weight): QuickLink => ({
  id,
  name: sentenceCase(`Record ${look.name}`),
  Icon: IconMeasurements,
  isAvailable: (state) => availableMeasuresSelector(state).includes(type),
  open: ({ push }) => push('Measures_RecordMeasurement', { type: type.key }),
});

const keySymptomLink = (
  id: string,
  Icon: QuickLink['Icon'],
  { type, look }: typeof bowelSymptoms,
): QuickLink => ({
  id,
  name: look.name,
  Icon,
  isAvailable: (state) => availableInvoluntaryEventTypesSelector(state).includes(type),
  open: ({ push }) => push('InvoluntaryEvents_RecordEvent', { key: type.key }),
});

const injectionDiaryKey = injectionDiary.type.key;

/** They stay while the clinic doesn't offer it: nothing else leads to the diary then. */
const injectionLinks = injectionDiary.entries.map(([{ key: entryTypeKey }, look]): QuickLink => ({
  id: `palveron-${kebabCase(entryTypeKey)}`,
  name: look.name,
  Icon: look.Icon,
  isAvailable: (state) => activeTrackingDiaryByTypeSelector(state, injectionDiaryKey) !== undefined,
  open({ push }, store) {
    const diary = activeTrackingDiaryByTypeSelector(store.getState(), injectionDiaryKey);
    if (!diary) return;
    push('TrackingDiaries_AddAmendEntry', {
      formType: 'add',
      entryTypeKey,
      diaryId: diary.id,
      screenNameToNavigateToAfterFinishing: 'TrackingDiaries_ViewAgendaModal',
    });
  },
}));

const { PinchlyConnect } = AppPlatformIdentifier;

/** In the order in which they stand on Today. */
const quickLinks: readonly QuickLink[] = [
  {
    id: 'pinchly-cx',
    name: 'Pinchly Connect',
    Icon: IconPinchlyConnect,
    face: { color: '#7fbfa6', Pattern: BackgroundPinchlyQuickLink },
    opensOnce: true,
    isAvailable: ({ externalApps }) => externalApps.available.includes(PinchlyConnect),
    open({ push }, store) {
      const isInstalled = store.getState().externalApps.installed.includes(PinchlyConnect);
      if (!isInstalled) return push('MyApps_List');
      const launch = { appPlatformIdentifier: PinchlyConnect };
      store.dispatch(externalAppsActions.launchExternalApp.request(launch));
    },
  },
  ...injectionLinks,
  diaryLink('diabetes-diary', diabetesDiary),
  diaryLink('bowel-diary', bowelDiary),
  diaryLink('fatigue-activity-diary', fatigueActivityDiary),
  diaryLink('fatigue-diary', fatigueHourlyDiary),
  diaryLink('thought-5-aspects-diary', fiveAspectsDiary),
  diaryLink('thought-7-column-diary', thoughtDiary),
  {
    id: prehabDailyExerciseAssessmentType.key,
    name: 'Daily exercise',
    Icon: IconPrehabDailyExercise,
    isAvailable: ({ assessments }) =>
      assessments.available?.includes(prehabDailyExerciseAssessmentType) ?? false,
    open: (_, { dispatch }) =>
      dispatch(
        assessmentActions.start.request({ assessmentType: prehabDailyExerciseAssessmentType }),
      ),
  },
  {
    id: 'medication',
    name: 'Medication',
    Icon: IconMedication,
    isAvailable: hasMedicationSelector,
    open: ({ push }) => push('Medication_List'),
  },
  {
    id: 'goals',
    name: 'Goals',
    Icon: IconGoals,
    isAvailable: hasGoalsSelector,
    open: ({ push }) => push('Goals_List'),
  },
  {
    id: 'ra-flares',
    name: 'Report flare',
    Icon: IconFlare,
    isAvailable: ({ episodes }) => episodes.config !== undefined,
    open: ({ push }) => push('Episodes_Home'),
  },
  measurementLink('measures-weight', weight),
  measurementLink('measures-prostate-specific-antigen', psa),
  keySymptomLink('bowel-symptoms', IconBowel, bowelSymptoms),
  keySymptomLink('oab-symptoms', IconLeaks, bladderSymptoms),
  {
    id: 'cbtSymptomTracker',
    name: 'Additional symptoms',
    Icon: IconCBTSymptoms,
    isAvailable: ({ mentalDuradu }) => mentalDuradu.cbtSymptomTrackersAvailable,
    open: ({ push }) => push('MentalDuradu_SymptomTrackerList'),
  },
  {
    id: 'transanal-irrigation',
    name: 'Transanal irrigation',
    Icon: IconIrrigation,
    isAvailable: ({ transanalIrrigations }) => transanalIrrigations.available.length > 0,
    open: ({ push }) => push('TransanalIrrigations_List'),
  },
  {
    id: 'patient-and-carers',
    name: 'Patient and carers',
    Icon: IconPatients,
    isAvailable: (state) => assignedProductOptionsSelector(state)?.carers ?? false,
    open: ({ push }) => push('User_MyAccount', { scrollToSection: 'PATIENT-AND-CARERS' }),
  },
];

export const quickLinkButtons = quickLinks.map(createQuickLinkButton);
