import type { InvoluntaryEvent, InvoluntaryEventType } from '@ql/domain/involuntary-events';
import type { QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';
import type { ComponentType } from 'react';

export interface InvoluntaryEventSummaryIconProps {
  readonly involuntaryEvent: InvoluntaryEvent;
  /** Upright unless it is told. */
  readonly aspectRatioPreference?: 'wide';
  readonly labelPreference?: 'hidden';
}

export interface InvoluntaryEventTypeFrontendConfig {
  readonly name: string;
  readonly description: string;
  readonly summaryIconRenderer: ComponentType<InvoluntaryEventSummaryIconProps>;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const {
  register: registerInvoluntaryEventTypeFrontendConfig,
  get: involuntaryEventTypeFrontendConfigFromType,
  clear: clearInvoluntaryEventTypeFrontendConfigs,
} = createConfigRegistry<InvoluntaryEventType, InvoluntaryEventTypeFrontendConfig>(
  'InvoluntaryEventTypeFrontendConfig not registered for type:',
);
