import { eventActionsOf } from '@ql/application/analytics';
import type { LocalDate } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';

export type Tab = 'daily' | 'weekly';

const event = eventActionsOf('diaries');

export const diaryViewed = event(
  'ActivityEnergyDiaryViewed',
  ({ id }: Diary, tab: Tab, isByPatient: boolean) => ({
    diary_id: id,
    type_of_view: tab,
    user_initiated: String(isByPatient),
  }),
);

export const dayPressed = event(
  'ActivityEnergyOverviewDayPressed',
  ({ id }: Diary, day: LocalDate) => ({ diary_id: id, date_pressed: day.toString() }),
);

export const tabChanged = eventActionsOf('common')('TabChanged', (from: Tab, to: Tab) => ({
  component_id: 'activity-energy-diary-daily-weekly-view-switch',
  tab_moved_from: from,
  tab_moved_to: to,
  user_initiated: 'true',
}));
