import type { AssessmentConfig } from '@ql/frontend/start-up';
import {
  attitudinalAssessmentType,
  attitudinalAssessmentTypeFrontendConfig,
  attitudinalAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/attitudinal';
import {
  basfiAssessmentType,
  basfiAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/basfi';
import {
  bothersomeQoLAssessmentType,
  bothersomeQoLAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/bothersome-qol';
import {
  dds17AssessmentType,
  dds17AssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/dds17';
import {
  depsRAssessmentType,
  depsRAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/deps-r';
import {
  eq5D5LAssessmentType,
  eq5D5LAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/eq5d5l';
import {
  facitFatigueAssessmentType,
  facitFatigueAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/facit-fatigue';
import { fiqlAssessmentType, fiqlAssessmentTypeSerialisationConfig } from '@ql/questionnaires/fiql';
import { gad7AssessmentType, gad7AssessmentTypeSerialisationConfig } from '@ql/questionnaires/gad7';
import { hnaAssessmentType, hnaAssessmentTypeSerialisationConfig } from '@ql/questionnaires/hna';
import {
  iciqBAssessmentType,
  iciqBAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/iciq-b';
import {
  ipaqEAssessmentType,
  ipaqEAssessmentTypeFrontendConfig,
  ipaqEAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/ipaq-e';
import { larsAssessmentType, larsAssessmentTypeSerialisationConfig } from '@ql/questionnaires/lars';
import {
  pacSymAssessmentType,
  pacSymAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/pac-sym';
import { pdq5AssessmentType, pdq5AssessmentTypeSerialisationConfig } from '@ql/questionnaires/pdq5';
import { phq8AssessmentType, phq8AssessmentTypeSerialisationConfig } from '@ql/questionnaires/phq8';
import { phq9AssessmentType, phq9AssessmentTypeSerialisationConfig } from '@ql/questionnaires/phq9';
import {
  wexnerAssessmentType,
  wexnerAssessmentTypeSerialisationConfig,
} from '@ql/questionnaires/wexner';
import { wsasAssessmentType, wsasAssessmentTypeSerialisationConfig } from '@ql/questionnaires/wsas';

import { chartsOf } from './assessment-charts';

/** In the order in which patients see them. */
const questionnaires: AssessmentConfig['assessmentTypeSerialisationConfigs'] = new Map([
  [iciqBAssessmentType, iciqBAssessmentTypeSerialisationConfig],
  [larsAssessmentType, larsAssessmentTypeSerialisationConfig],
  [basfiAssessmentType, basfiAssessmentTypeSerialisationConfig],
  [fiqlAssessmentType, fiqlAssessmentTypeSerialisationConfig],
  [wexnerAssessmentType, wexnerAssessmentTypeSerialisationConfig],
  [pacSymAssessmentType, pacSymAssessmentTypeSerialisationConfig],
  [hnaAssessmentType, hnaAssessmentTypeSerialisationConfig],
  [dds17AssessmentType, dds17AssessmentTypeSerialisationConfig],
  [depsRAssessmentType, depsRAssessmentTypeSerialisationConfig],
  [pdq5AssessmentType, pdq5AssessmentTypeSerialisationConfig],
  [facitFatigueAssessmentType, facitFatigueAssessmentTypeSerialisationConfig],
  [gad7AssessmentType, gad7AssessmentTypeSerialisationConfig],
  [phq8AssessmentType, phq8AssessmentTypeSerialisationConfig],
  [phq9AssessmentType, phq9AssessmentTypeSerialisationConfig],
  [ipaqEAssessmentType, ipaqEAssessmentTypeSerialisationConfig],
  [bothersomeQoLAssessmentType, bothersomeQoLAssessmentTypeSerialisationConfig],
  [attitudinalAssessmentType, attitudinalAssessmentTypeSerialisationConfig],
  [eq5D5LAssessmentType, eq5D5LAssessmentTypeSerialisationConfig],
  [wsasAssessmentType, wsasAssessmentTypeSerialisationConfig],
]);

export const assessmentQuenlowAppConfig: AssessmentConfig = {
  assessmentTypes: [...questionnaires.keys()],
  assessmentTypeSerialisationConfigs: questionnaires,
  assessmentTypeFrontendConfigs: new Map([
    [attitudinalAssessmentType, attitudinalAssessmentTypeFrontendConfig],
    [ipaqEAssessmentType, ipaqEAssessmentTypeFrontendConfig],
  ]),
  assessmentCharts: chartsOf([...questionnaires.keys()]),
};
