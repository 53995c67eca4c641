import {
  assessmentType,
  assessmentTypeFromCompletedAssessment,
  assessmentTypeSerialisationConfigFromType,
  type CompletedAssessment,
} from '@ql/domain/assessments';

import { restoreResponses, storeResponses } from '../questions';
import { mapped, text, zonedDateTime } from '../records';

export class RealmCompletedAssessment extends mapped<CompletedAssessment>()(
  'realmCompletedAssessment',
  { id: text, type: text, whenCompleted: zonedDateTime, responses: text },
  {
    store: (completed) => {
      const type = assessmentTypeFromCompletedAssessment(completed);
      const { persistenceEnumValueMappers } = assessmentTypeSerialisationConfigFromType(type);
      return {
        id: completed.id,
        type: type.key,
        whenCompleted: completed.whenCompleted,
        responses: storeResponses(completed.responses, persistenceEnumValueMappers),
      };
    },
    restore: ({ id, type: key, whenCompleted, responses }) => {
      const type = assessmentType(key);
      const { persistenceEnumValueMappers } = assessmentTypeSerialisationConfigFromType(type);
      const questions = new type.assessment();
      return type.completedAssessment.restore(
        id,
        whenCompleted,
        restoreResponses(
          responses,
          (identifier) => questions.getQuestion(identifier),
          persistenceEnumValueMappers,
        ),
      );
    },
  },
) {}
