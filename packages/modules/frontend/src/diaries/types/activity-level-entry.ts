import { Duration } from '@ql/core/dates';
import { entryType, WHEN } from '@ql/domain/diaries';
import { Choice, ChoiceScaleType, item, MultipleChoiceQuestion } from '@ql/domain/questions';

export const activityLevelQuestion = new MultipleChoiceQuestion(
  'ActivityLevel',
  'How active were you this hour?',
  [
    new Choice('Busy time; doing a lot, few breaks', 'Busy'),
    new Choice('You’re active but not madly busy', 'ModeratelyActive'),
    new Choice('Sitting or lying quietly, reading, watching TV, but not sleeping', 'Rest'),
    new Choice('Sleeping', 'Asleep'),
    new Choice('When fatigue stops you doing anything', 'Crash'),
  ],
  ChoiceScaleType.PositiveToNegative,
);

/** An hour. */
export const activityLevelEntry = entryType({
  key: 'ACTIVITY-LEVEL',
  rows: [item(activityLevelQuestion)],
  errors: [
    [WHEN, 'Please specify the date and time'],
    [activityLevelQuestion.identifier, 'No activity level provided'],
  ],
  ahead: () => Duration.ofHours(24),
});
