import { kebabCase } from '@ql/core/formatting';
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
  IconDiaries,
  IconGoals,
  IconMedication,
  IconPatients,
  IconPrehabDailyExercise,
} from '@ql/frontend/drawings';
import { createQuickLinkButton, type QuickLink } from '@ql/frontend/today';
import { injectionDiary } from '@ql/frontend/tracking-diaries';
import { prehabDailyExerciseAssessmentType } from '@ql/questionnaires/daily-exercise';
import { assessmentActions } from '@ql/state/assessments';
import { activeDiariesSelector } from '@ql/state/diaries';
import { isGoalsAvailableSelector } from '@ql/state/goals';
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

const injectionDiaryKey = injectionDiary.type.key;

const injectionLinks = injectionDiary.entries.map(([{ key: entryTypeKey }, look]): QuickLink => ({
  id: `palveron-${kebabCase(entryTypeKey)}`,
  name: look.name,
  Icon: look.Icon,
  isAvailable: (state) => activeTrackingDiaryByTypeSelector(state, injectionDiaryKey) !== undefined,
  open({ push }, { getState }) {
    const diary = activeTrackingDiaryByTypeSelector(getState(), injectionDiaryKey);
    if (!diary) return;
    push('TrackingDiaries_AddAmendEntry', {
      formType: 'add',
      entryTypeKey,
      diaryId: diary.id,
      screenNameToNavigateToAfterFinishing: 'TrackingDiaries_ViewAgendaModal',
    });
  },
}));

/** In the order in which they stand on Today. */
const quickLinks: readonly QuickLink[] = [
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
    isAvailable: ({ medication }) => medication.available,
    open: ({ push }) => push('Medication_List'),
  },
  {
    id: 'goals',
    name: 'Goals',
    Icon: IconGoals,
    isAvailable: isGoalsAvailableSelector,
    open: ({ push }) => push('Goals_List'),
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
