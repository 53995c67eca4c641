import {
  readContentProgrammeTaskLook,
  takeAssessmentProgrammeTaskLook,
} from '@ql/frontend/programmes';
import type { Catalogue } from '@ql/frontend/start-up';

import { anxiety } from './anxiety';
import { assessment } from './assessment';
import { bpdExercises } from './bpd-exercises';
import { bpdIntroduction } from './bpd-introduction';
import { bpdLifestyle } from './bpd-lifestyle';
import { brainFog } from './brain-fog';
import { breathlessness } from './breathlessness';
import { communication } from './communication';
import { fatigue } from './fatigue';
import { longCovid } from './long-covid';
import { lungCancer } from './lung-cancer';
import { mindfulness } from './mindfulness';
import { pain } from './pain';
import { pulmonaryRehabilitation } from './pulmonary-rehabilitation';
import { sexualHealth } from './sexual-health';
import { sleep } from './sleep';
import { voiceAndSwallowing } from './voice-and-swallowing';

/** In the order in which patients see them. */
export const programmePlans: Catalogue['programmePlans'] = [
  fatigue,
  anxiety,
  brainFog,
  breathlessness,
  communication,
  voiceAndSwallowing,
  pain,
  bpdIntroduction,
  bpdExercises,
  bpdLifestyle,
  sleep,
  mindfulness,
  sexualHealth,
  assessment,
  longCovid,
  lungCancer,
  pulmonaryRehabilitation,
];

export const programmeTasks: Catalogue['programmeTasks'] = [
  readContentProgrammeTaskLook,
  takeAssessmentProgrammeTaskLook,
];
