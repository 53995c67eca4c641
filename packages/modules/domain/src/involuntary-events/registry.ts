import { getQuestionFromQuestions, type AnyQuestion } from '../questions';
import { createTypeRegistry } from '../registries';
import type { InvoluntaryEventType } from './involuntary-event';

export const {
  register: registerInvoluntaryEventType,
  get: involuntaryEventType,
  values: involuntaryEventTypes,
} = createTypeRegistry<InvoluntaryEventType>('InvoluntaryEventType');

export const getQuestionFromInvoluntaryEventType = (
  { questions }: InvoluntaryEventType,
  identifier: string,
): AnyQuestion => getQuestionFromQuestions(questions, identifier);
