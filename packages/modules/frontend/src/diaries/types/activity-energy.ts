import { IconDiaries } from '../../drawings';
import { ActivityEnergyDiary } from '../activity-energy/diary';
import { activityEnergyEntry } from './activity-energy-entry';
import { defineDiary } from './define-diary';

export const activityEnergyDiary = defineDiary({
  key: 'ACTIVITY-ENERGY',
  name: 'Activity Energy Diary',
  description: 'The Activity Energy Diary lets you track your activities and energy use.',
  typicalWeeks: 1,
  customUI: ActivityEnergyDiary,
  entries: [[activityEnergyEntry, { name: 'Energy', Icon: IconDiaries }]],
});
