import { getQuestionFromQuestions, type AnsweredForm, type AnyQuestion } from '../questions';
import { createConfigRegistry, createTypeRegistry } from '../registries';
import type { InvoluntaryEventType } from './involuntary-event';

export type InvoluntaryEventTypeSerialisationConfig = Pick<AnsweredForm, 'apiSerialisationConfig'>;

export const {
  register: registerInvoluntaryEventType,
  get: involuntaryEventType,
  clear: clearInvoluntaryEventTypes,
} = createTypeRegistry<InvoluntaryEventType>('InvoluntaryEventType');

export const {
  register: registerInvoluntaryEventTypeSerialisationConfig,
  get: involuntaryEventTypeSerialisationConfig,
  clear: clearInvoluntaryEventTypeSerialisationConfigs,
} = createConfigRegistry<InvoluntaryEventType, InvoluntaryEventTypeSerialisationConfig>(
  'No InvoluntaryEventTypeSerialisationConfig for',
);

export const getQuestionFromInvoluntaryEventType = (
  { questions }: InvoluntaryEventType,
  identifier: string,
): AnyQuestion => getQuestionFromQuestions(questions, identifier);
