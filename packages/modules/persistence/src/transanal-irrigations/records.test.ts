import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import {
  answeredForm,
  createChoicesFromTsEnum,
  item,
  MultipleChoiceQuestion,
} from '@ql/domain/questions';
import {
  registerTransanalIrrigationType,
  TransanalIrrigationDeviceEnum,
  type TransanalIrrigation,
  type TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredTransanalIrrigation } from '.';

const device = TransanalIrrigationDeviceEnum.AquaflushCompactPlus;
const devices = createChoicesFromTsEnum(TransanalIrrigationDeviceEnum);
const whichDevice = new MultipleChoiceQuestion('WhichDevice', '', devices);
const form = answeredForm([item(whichDevice), { identifier: 'Thanks', information: '' }], {
  TransanalIrrigationDeviceEnum,
});
const type: TransanalIrrigationType = {
  ...form,
  key: 'WITH-MEDICATION',
  createTransanalIrrigation() {
    throw new Error('Not asked for');
  },
};
registerTransanalIrrigationType(type);

const irrigation: TransanalIrrigation = {
  id: 'irrigation',
  whenRecorded: ZonedDateTime.parse('2024-03-05T09:30+01:00[Europe/Paris]'),
  whenIrrigated: LocalDateTime.parse('2024-03-05T08:00'),
  device,
  type,
  responses: new Map([['WhichDevice', whichDevice.respond(device)]]),
};

test('an irrigation with its device and answers', async () => {
  expect(await afterRestart(StoredTransanalIrrigation, irrigation)).toEqual(irrigation);
});

test.each([
  [{ device: 'Bucket' }, 'Transanal Irrigation device can not be undefined'],
  [{ responses: '[{"questionId":"Gone"}]' }, 'Transanal Irrigation question not found: Gone'],
  [{ responses: '[{"questionId":"Thanks"}]' }, 'Thanks is not a question'],
])('%j cannot be read', (changes, message) => {
  const row = StoredTransanalIrrigation.from(irrigation);
  expect(() => StoredTransanalIrrigation.restore({ ...row, ...changes }, undefined)).toThrow(
    message,
  );
});
