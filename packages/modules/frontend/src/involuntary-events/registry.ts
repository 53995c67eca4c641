import type { InvoluntaryEvent, InvoluntaryEventType } from '@ql/domain/involuntary-events';
import { createConfigRegistry } from '@ql/domain/registries';
import type { ComponentType } from 'react';

export interface InvoluntaryEventSummaryIconProps {
  readonly involuntaryEvent: InvoluntaryEvent;
  /** Upright unless it is told. */
  readonly aspectRatioPreference?: 'wide';
  readonly labelPreference?: 'hidden';
}

export interface InvoluntaryEventLook {
  readonly name: string;
  readonly description: string;
  readonly summaryIconRenderer: ComponentType<InvoluntaryEventSummaryIconProps>;
}

export const { register: registerInvoluntaryEventLook, get: involuntaryEventLook } =
  createConfigRegistry<InvoluntaryEventType, InvoluntaryEventLook>(
    'InvoluntaryEventTypeFrontendConfig not registered for type:',
  );
