import { throwIfUndefined } from '@ql/core/errors';
import {
  assessmentType,
  assessmentTypeFromCompletedAssessment,
  type AssessmentRelatedArticle,
  type AssessmentSchedule,
  type CompletedAssessment,
  type RelatedArticleScoreCriteria,
} from '@ql/domain/assessments';

import { StoredNotificationSchedule } from '../notifications';
import { restoreReadableResponses, storeResponses } from '../questions';
import {
  absentIfDamaged,
  json,
  localDateTime,
  mapped,
  optional,
  record,
  registered,
  text,
  zonedDateTime,
} from '../records';

export class StoredCompletedAssessment extends mapped<CompletedAssessment>()(
  'realmCompletedAssessment',
  {
    id: text,
    type: registered(assessmentType),
    whenCompleted: zonedDateTime,
    responses: text,
  },
  {
    store(completed) {
      const type = assessmentTypeFromCompletedAssessment(completed);
      const { id, whenCompleted, responses } = completed;
      return {
        id,
        type,
        whenCompleted,
        responses: storeResponses(responses, type.persistenceEnumValueMappers),
      };
    },
    restore({ id, type, whenCompleted, responses }) {
      const questions = new type.assessment();
      return type.completedAssessment.restore(
        id,
        whenCompleted,
        restoreReadableResponses(
          responses,
          (identifier) => questions.getQuestion(identifier),
          type.persistenceEnumValueMappers,
        ),
      );
    },
  },
) {}

export class StoredAssessmentSchedule extends mapped<AssessmentSchedule>()(
  'realmAssessmentSchedule',
  {
    id: text,
    type: registered(assessmentType),
    start: absentIfDamaged(localDateTime),
    notificationSchedule: absentIfDamaged(optional(record(() => StoredNotificationSchedule))),
  },
  {
    store: ({ id, type, firstOccurrence, notificationSchedule }) => ({
      id,
      type: assessmentType(type),
      start: firstOccurrence.date,
      notificationSchedule,
    }),
    restore({ id, type, start, notificationSchedule }) {
      const ScheduleOfType = throwIfUndefined(type.schedule, `${type.key} has no schedule`);
      // Its reminder begins with it.
      const reminded = notificationSchedule?.start.atTime(notificationSchedule.when);
      const begin = throwIfUndefined(start ?? reminded, `Schedule ${id} has no start`);
      const schedule = new ScheduleOfType(begin.toLocalDate(), begin.toLocalTime(), id);
      schedule.notificationSchedule = notificationSchedule;
      return schedule;
    },
  },
) {}

/** The criteria are those of the package: the type may be one that this application lacks. */
export class StoredAssessmentRelatedArticle extends mapped<AssessmentRelatedArticle>()(
  'realmAssessmentRelatedArticle',
  {
    packageId: text,
    articleId: text,
    assessmentType: text,
    scoreJson: optional(json<RelatedArticleScoreCriteria>()),
  },
  {
    store: ({ location, assessmentType, score }) => ({
      packageId: location.packageId,
      articleId: location.id,
      assessmentType,
      scoreJson: score,
    }),
    restore: ({ packageId, articleId, assessmentType, scoreJson }) => ({
      location: { packageId, id: articleId },
      assessmentType,
      score: scoreJson,
    }),
  },
) {}
