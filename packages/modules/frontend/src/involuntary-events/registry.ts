import type { InvoluntaryEvent, InvoluntaryEventType } from '@ql/domain/involuntary-events';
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
}

export const {
  register: registerInvoluntaryEventTypeFrontendConfig,
  get: involuntaryEventTypeFrontendConfigFromType,
} = createConfigRegistry<InvoluntaryEventType, InvoluntaryEventTypeFrontendConfig>(
  'InvoluntaryEventTypeFrontendConfig not registered for type:',
);
