import { WHEN } from '@ql/domain/diaries';
import type { CustomQuestionResponseView } from '@ql/domain/questions';
import type { TrackingDiaryEntryType, TrackingDiaryType } from '@ql/domain/tracking-diaries';

import {
  IconDiaries,
  IconExclamation,
  IconMedicinalFormInjections,
  IconNotes,
} from '../../drawings';
import { MultipleChoiceLook, NumericLook, PlainTextLook, type ResponseLook } from '../../questions';
import type { TrackingDiaryLook, TrackingEntryLook } from '../registry';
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
    looks: new Map<string, ResponseLook>([
      ['Vial', new MultipleChoiceLook('DropDown', 'double')],
      ['Volume', new NumericLook('double', inMillilitres)],
      ['InjectionSite', new MultipleChoiceLook('Tiled')],
    ]),
  },
};

const singleLine = new PlainTextLook(true);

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
        looks: new Map([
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

const look: TrackingDiaryLook = {
  PlannedEntryIcon: IconMedicinalFormInjections,
  plannedEntryLabel: 'Planned injection',
  weeklyTrackingPlanActiveDaysLabel: 'Injection days',
  questionResponseCustomisations: {
    looks: new Map([[whichDays.identifier, new MultipleChoiceLook('Pills')]]),
  },
};

export const injectionDiary = { type, look, entries };
