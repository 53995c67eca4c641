import { IconDiaries } from '../../drawings';
import { FatigueHourlyDiary } from '../fatigue-hourly/diary';
import { activityLevelEntry } from './activity-level-entry';
import { defineDiary } from './define-diary';

export const fatigueHourlyDiary = defineDiary({
  key: 'FATIGUE-HOURLY',
  name: 'Fatigue diary',
  description:
    'The fatigue diary is not essential for everyone to complete but you may have been asked to do one by your health care professional. If you are experiencing symptoms of fatigue or have any concerns about your tiredness and have not seen a health care professional yet, completing a fatigue diary may help you track your fatigue pattern and facilitate a conversation about it.',
  typicalWeeks: 2,
  customUI: FatigueHourlyDiary,
  entries: [[activityLevelEntry, { name: 'Activity level', Icon: IconDiaries }]],
});
