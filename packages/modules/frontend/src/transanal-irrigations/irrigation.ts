import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { answeredForm, answerTo, item, optional } from '@ql/domain/questions';
import {
  irrigationTypeKey,
  TransanalIrrigationDeviceEnum,
  type TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';
import { random } from '@ql/platform/random';

import { BowelSymptomsMedicationEnum, BristolStoolScaleEnum } from '../stool-scale';
import {
  comments,
  completeness,
  device,
  medicines,
  stool,
  tracking,
  water,
  when,
} from './questions';
import type { TransanalIrrigationLook } from './registry';

function defineIrrigation(hasMedication: boolean) {
  const form = answeredForm(
    [
      item(when),
      item(device),
      item(water, 'HOW_MUCH_WATER_IN_MILLILITRES'),
      stool,
      item(completeness, 'EVACUATION_COMPLETENESS'),
      optional(item(medicines, 'BOWEL_SYMPTOMS_MEDICATION')),
      ...(hasMedication ? [tracking] : []),
      optional(item(comments, 'COMMENTS')),
    ],
    {
      TransanalIrrigationDeviceEnum,
      BristolStoolScaleEnum,
      BowelSymptomsMedication: BowelSymptomsMedicationEnum,
    },
  );
  const type: TransanalIrrigationType = {
    key: irrigationTypeKey(hasMedication),
    ...form,
    createTransanalIrrigation(responses, clock) {
      const whenIrrigated = answerTo(responses, when);
      const used = answerTo(responses, device);
      if (!whenIrrigated || !used || !form.questionResponsesValidator.isValid(responses)) {
        throw new IllegalStateError('Invalid responses for Transanal Irrigation');
      }
      return {
        id: random.uuid(),
        whenRecorded: ZonedDateTime.now(clock),
        whenIrrigated,
        device: used,
        type,
        responses,
      };
    },
  };
  const look: TransanalIrrigationLook = {
    name: 'Transanal irrigation',
    description:
      'The irrigation tracker helps you and your clinic understand your transanal irrigations.',
    extendedDescription: hasMedication
      ? 'You should also be using this app to record all medication that you take, either related to your bowel condition or otherwise.\n\nThis is important to help you and your clinic understand your bowel condition and progress.'
      : '',
    getIrrigationSummary: ({ device: { description }, responses }) =>
      [
        description,
        `${answerTo(responses, water)}${hasMedication ? 'ml' : 'mL'}`,
        answerTo(responses, stool.question)?.description,
      ].join(', '),
  };
  return { type, look };
}

export const irrigationWithMedication = defineIrrigation(true);
export const irrigationWithoutMedication = defineIrrigation(false);
