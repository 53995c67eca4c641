import type { AssessmentType } from '@ql/domain/assessments';
import { actAssessmentType } from '@ql/questionnaires/asthma-control-test';
import { attitudinalAssessmentType } from '@ql/questionnaires/attitudinal';
import { basdaiAssessmentType } from '@ql/questionnaires/basdai';
import { basfiAssessmentType } from '@ql/questionnaires/basfi';
import { bothersomeQoLAssessmentType } from '@ql/questionnaires/bothersome-qol';
import { catAssessmentType } from '@ql/questionnaires/copd-assessment-test';
import { covidRecoveryAssessmentType } from '@ql/questionnaires/covid-recovery';
import { morvaWxlCovidServiceUseAssessmentType } from '@ql/questionnaires/covid-service-use';
import { dailyActivityRecordAssessmentType } from '@ql/questionnaires/daily-activity-record';
import { dailyBreathingExercisesAssessmentType } from '@ql/questionnaires/daily-breathing-exercises';
import { prehabDailyExerciseAssessmentType } from '@ql/questionnaires/daily-exercise';
import { dailyInhalerUsageAssessmentType } from '@ql/questionnaires/daily-inhaler-usage';
import { dailyPhysicalActivityAssessmentType } from '@ql/questionnaires/daily-physical-activity';
import { dds17AssessmentType } from '@ql/questionnaires/dds17';
import { morvaWxlDemographicsAssessmentType } from '@ql/questionnaires/demographics';
import { depsRAssessmentType } from '@ql/questionnaires/deps-r';
import { dyspnoea12AssessmentType } from '@ql/questionnaires/dyspnoea12';
import { eq5D5LAssessmentType } from '@ql/questionnaires/eq5d5l';
import { facitFatigueAssessmentType } from '@ql/questionnaires/facit-fatigue';
import { fiqlAssessmentType } from '@ql/questionnaires/fiql';
import { gad7AssessmentType } from '@ql/questionnaires/gad7';
import { haqDiAssessmentType } from '@ql/questionnaires/haq-di';
import { hnaAssessmentType } from '@ql/questionnaires/hna';
import { iciqBAssessmentType } from '@ql/questionnaires/iciq-b';
import { iciqOabAssessmentType } from '@ql/questionnaires/iciq-oab';
import { iciqUiShortAssessmentType } from '@ql/questionnaires/iciq-ui';
import { iciqVsAssessmentType } from '@ql/questionnaires/iciq-vs';
import { ipaqEAssessmentType } from '@ql/questionnaires/ipaq-e';
import { ipssAssessmentType } from '@ql/questionnaires/ipss';
import { jointAssessmentType } from '@ql/questionnaires/joint-assessment';
import { kbildAssessmentType } from '@ql/questionnaires/kbild';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { mrcDyspnoeaScaleAssessmentType } from '@ql/questionnaires/mrc-dyspnoea';
import { nijmegenAssessmentType } from '@ql/questionnaires/nijmegen';
import { pacSymAssessmentType } from '@ql/questionnaires/pac-sym';
import { painVasAssessmentType } from '@ql/questionnaires/pain-vas';
import { pdq5AssessmentType } from '@ql/questionnaires/pdq5';
import { pgqAssessmentType } from '@ql/questionnaires/pgq';
import { phq8AssessmentType } from '@ql/questionnaires/phq8';
import { phq9AssessmentType } from '@ql/questionnaires/phq9';
import { pcqAssessmentType } from '@ql/questionnaires/prolapse';
import { rapid3AssessmentType } from '@ql/questionnaires/rapid3';
import { shim1999AssessmentType } from '@ql/questionnaires/shim';
import { sitToStandAssessmentType } from '@ql/questionnaires/sit-to-stand';
import { snsAssessmentType } from '@ql/questionnaires/sns';
import { wexnerAssessmentType } from '@ql/questionnaires/wexner';
import { wsasAssessmentType } from '@ql/questionnaires/wsas';

/** In the order in which patients see them. */
export const assessments: readonly AssessmentType[] = [
  covidRecoveryAssessmentType,
  kbildAssessmentType,
  catAssessmentType,
  actAssessmentType,
  nijmegenAssessmentType,
  dyspnoea12AssessmentType,
  mrcDyspnoeaScaleAssessmentType,
  iciqUiShortAssessmentType,
  iciqOabAssessmentType,
  iciqVsAssessmentType,
  pcqAssessmentType,
  iciqBAssessmentType,
  larsAssessmentType,
  ipssAssessmentType,
  rapid3AssessmentType,
  haqDiAssessmentType,
  basdaiAssessmentType,
  basfiAssessmentType,
  pgqAssessmentType,
  fiqlAssessmentType,
  wexnerAssessmentType,
  pacSymAssessmentType,
  jointAssessmentType,
  hnaAssessmentType,
  dds17AssessmentType,
  depsRAssessmentType,
  pdq5AssessmentType,
  facitFatigueAssessmentType,
  gad7AssessmentType,
  phq8AssessmentType,
  phq9AssessmentType,
  ipaqEAssessmentType,
  shim1999AssessmentType,
  painVasAssessmentType,
  bothersomeQoLAssessmentType,
  attitudinalAssessmentType,
  eq5D5LAssessmentType,
  wsasAssessmentType,
  dailyInhalerUsageAssessmentType,
  dailyBreathingExercisesAssessmentType,
  dailyActivityRecordAssessmentType,
  prehabDailyExerciseAssessmentType,
  dailyPhysicalActivityAssessmentType,
  sitToStandAssessmentType,
  snsAssessmentType,
  morvaWxlDemographicsAssessmentType,
  morvaWxlCovidServiceUseAssessmentType,
];
