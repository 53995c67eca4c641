import type { AssessmentConfig } from '@ql/frontend/start-up';
import { larsAssessmentType, larsAssessmentTypeSerialisationConfig } from '@ql/questionnaires/lars';

export const assessmentQuenlowAppConfig: AssessmentConfig = {
  assessmentTypes: [larsAssessmentType],
  assessmentTypeSerialisationConfigs: new Map([
    [larsAssessmentType, larsAssessmentTypeSerialisationConfig],
  ]),
  assessmentTypeFrontendConfigs: new Map(),
  assessmentCharts: new Map(),
};
