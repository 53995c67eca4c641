import type { Clock, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { createEnum, type MemberOf } from '@ql/core/enumerations';

import {
  Answer,
  type AnsweredForm,
  type QuestionResponses,
  type QuestionResponsesValidator,
  type QuestionSet,
} from '../questions';

export const TransanalIrrigationDeviceEnum = createEnum('TransanalIrrigationDevice', {
  AquaflushActif: new Answer('Aquaflush Actif', 'AQUAFLUSH_ACTIF'),
  AquaflushCompact: new Answer('Aquaflush Compact', 'AQUAFLUSH_COMPACT'),
  AquaflushCompactPlus: new Answer('Aquaflush Compact+', 'AQUAFLUSH_COMPACT_PLUS'),
  AquaflushLite: new Answer('Aquaflush Lite', 'AQUAFLUSH_LITE'),
  AquaflushQuick: new Answer('Aquaflush Quick', 'AQUAFLUSH_QUICK'),
  BBraunIryPumpS: new Answer('B.Braun IryPump S', 'B_BRAUN_IRY_PUMP_S'),
  ColoplastPeristeen: new Answer(
    'Coloplast Peristeen anal irrigation system',
    'COLOPLAST_PERISTEEN',
  ),
  QuforaIrriSedoBed: new Answer('Qufora IrriSedo Bed', 'MACGREGOR_QUFORA_IRRISEDO_BED'),
  QuforaIrriSedoBalloon: new Answer('Qufora IrriSedo Balloon', 'MACGREGOR_QUFORA_IRRISEDO_BALLOON'),
  QuforaIrriSedoCone: new Answer('Qufora IrriSedo Cone', 'MACGREGOR_QUFORA_IRRISEDO_CONE'),
  QuforaIrriSedoKlick: new Answer('Qufora IrriSedo Klick', 'MACGREGOR_QUFORA_IRRISEDO_KLICK'),
  QuforaIrriSedoMini: new Answer('Qufora IrriSedo Mini', 'MACGREGOR_QUFORA_IRRISEDO_MINI'),
  WellspectNavinaClassic: new Answer('Wellspect Navina Classic', 'WELLSPECT_NAVINA_CLASSIC'),
  WellspectNavinaSmart: new Answer('Wellspect Navina Smart', 'WELLSPECT_NAVINA_SMART'),
  Other: new Answer('Other', 'OTHER'),
});
export type TransanalIrrigationDeviceEnum = MemberOf<typeof TransanalIrrigationDeviceEnum>;

/** The questions that every type asks. */
export const irrigationQuestionIds = {
  WhenIrrigated: 'WhenIrrigated',
  WhichDevice: 'WhichDevice',
} as const;

/** Who also has the medicines in this application is asked one question more. */
export const irrigationTypeKey = (hasMedication: boolean) =>
  `TRANSANAL-IRRIGATION-${hasMedication ? 'WITH' : 'WITHOUT'}-MEDICATION-MODULE`;

export interface TransanalIrrigationType extends Pick<
  AnsweredForm,
  'apiSerialisationConfig' | 'persistenceEnumValueMappers'
> {
  readonly key: string;
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly createTransanalIrrigation: (
    responses: QuestionResponses,
    clock: Clock,
  ) => TransanalIrrigation;
}

export interface TransanalIrrigation {
  readonly id: string;
  readonly whenRecorded: ZonedDateTime;
  readonly whenIrrigated: LocalDateTime;
  readonly device: TransanalIrrigationDeviceEnum;
  readonly type: TransanalIrrigationType;
  readonly responses: QuestionResponses;
}
