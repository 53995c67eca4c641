import type { ApplicationConfig } from '@ql/application/start-up';
import type { AssessmentType, AssessmentTypeSerialisationConfig } from '@ql/domain/assessments';
import type { ComponentType } from 'react';
import type { Reducer } from 'redux';

import type { VeskTheme } from '../theme';

/** All that tells one edition of the application from another. Lists are in the order of display. */
export interface EditionConfig extends ApplicationConfig {
  readonly appSpecificReducers: ReadonlyMap<string, Reducer>;
  readonly assessmentTypes: readonly AssessmentType[];
  readonly assessmentTypeSerialisationConfigs: ReadonlyMap<
    AssessmentType,
    AssessmentTypeSerialisationConfig
  >;
  readonly theme: VeskTheme;
  readonly RootNavigator: ComponentType;
}
