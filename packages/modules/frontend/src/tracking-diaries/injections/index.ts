import { WHEN } from '@ql/domain/diaries';
import type { CustomQuestionResponseView } from '@ql/domain/questions';
import type { TrackingDiaryEntryType, TrackingDiaryType } from '@ql/domain/tracking-diaries';

import {
  IconDiaries,
  IconExclamation,
  IconMedicinalFormInjections,
  IconNotes,
} from '../../drawings';
import {
  MultipleChoiceQuestionResponseFrontendConfig,
  NumericQuestionResponseFrontendConfig,
  PlainTextQuestionResponseFrontendConfig,
  type QuestionResponseFrontendConfig,
} from '../../questions';
import type { TrackingDiaryTypeFrontendConfig, TrackingEntryLook } from '../registry';
import { AdministeredByView, InjectionDateView, inMillilitres } from './answer-views';
import { CalendarButton, SitePicture } from './card-parts';
import { appointment, injection, missedInjection, note } from './entry-types';
import { planForm, whichDays } from './plan-form';

export { appointment, appointmentTitle, injection, missedInjection, note } from './entry-types';
export { Sites } from './sites';
export { Vials } from './vials';

const injectionLook: TrackingEntryLook = {
  name: 'Injection',
  Icon: IconMedicinalFormInjections,
  iconTheme: 'green',
  labelQuestion: 'InjectionSite',
  captions: { AdministeredByName: 'Administered by' },
  AboveAnswers: SitePicture,
  questionResponseCustomisations: {
    customViews: new Map<string, CustomQuestionResponseView>([
      [WHEN, InjectionDateView],
      ['AdministeredByName', AdministeredByView],
    ]),
    configs: new Map<string, QuestionResponseFrontendConfig>([
      ['Vial', new MultipleChoiceQuestionResponseFrontendConfig('DropDown', 'double')],
      ['Volume', new NumericQuestionResponseFrontendConfig('double', inMillilitres)],
      ['InjectionSite', new MultipleChoiceQuestionResponseFrontendConfig('Tiled')],
    ]),
  },
};

const singleLine = new PlainTextQuestionResponseFrontendConfig(true);

/** In the order in which they are offered. */
const entries: readonly (readonly [TrackingDiaryEntryType, TrackingEntryLook])[] = [
  [injection, injectionLook],
  [
    missedInjection,
    { name: 'Missed', label: 'Missed injection', Icon: IconExclamation, iconTheme: 'red' },
  ],
  [note, { name: 'Note', Icon: IconNotes, iconTheme: 'yellow', captions: { Notes: '' } }],
  [
    appointment,
    {
      name: 'Appointment',
      label: 'Appointments',
      Icon: IconDiaries,
      iconTheme: 'blue',
      BelowAnswers: CalendarButton,
      questionResponseCustomisations: {
        configs: new Map([
          ['Title', singleLine],
          ['Location', singleLine],
        ]),
      },
    },
  ],
];

const type: TrackingDiaryType = {
  key: 'VOR-PALVERON-INJECTION',
  name: 'Palveron injection diary',
  entryTypes: entries.map(([entryType]) => entryType),
  mustHavePlan: true,
  planForm,
};

const look: TrackingDiaryTypeFrontendConfig = {
  PlannedEntryIcon: IconMedicinalFormInjections,
  plannedEntryLabel: 'Planned injection',
  weeklyTrackingPlanActiveDaysLabel: 'Injection days',
  questionResponseCustomisations: {
    configs: new Map([
      [whichDays.identifier, new MultipleChoiceQuestionResponseFrontendConfig('Pills')],
    ]),
  },
};

export const injectionDiary = { type, look, entries };
