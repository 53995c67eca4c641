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
import { prehabDailyExerciseAssessmentType } from '@ql/questionnaires/daily-exercise';
import { assessmentActions } from '@ql/state/assessments';
import { activeDiariesSelector } from '@ql/state/diaries';
import { isGoalsAvailableSelector } from '@ql/state/goals';
import { assignedProductOptionsSelector } from '@ql/state/products';

const diaryLink = (id: string, { type: { key, name } }: DefinedDiary): QuickLink => ({
  id,
  name,
  Icon: IconDiaries,
  isAvailable: (state) => activeDiariesSelector(state)?.has(key) ?? false,
  open({ push }, { getState }) {
    const diary = activeDiariesSelector(getState())?.get(key);
    if (diary) push('Diaries_ViewDiary', { id: diary.id });
  },
});

/** In the order in which they stand on Today. */
const quickLinks: readonly QuickLink[] = [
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
