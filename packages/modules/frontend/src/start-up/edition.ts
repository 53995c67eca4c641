import type { ApiClientFactories } from '@ql/api/clients';
import type { AssessmentType, AssessmentTypeSerialisationConfig } from '@ql/domain/assessments';
import type { AppPlatformIdentifier } from '@ql/domain/external-apps';
import type { ComponentType } from 'react';
import type { Reducer } from 'redux';

import type { VeskTheme } from '../theme';

/** All that tells one edition of the application from another. Lists are in the order of display. */
export interface EditionConfig {
  readonly platformIdentifier: AppPlatformIdentifier;
  readonly buildTimestamp: string;
  readonly apiClientFactories: ApiClientFactories;
  readonly appSpecificReducers: ReadonlyMap<string, Reducer>;
  readonly assessmentTypes: readonly AssessmentType[];
  readonly assessmentTypeSerialisationConfigs: ReadonlyMap<
    AssessmentType,
    AssessmentTypeSerialisationConfig
  >;
  readonly theme: VeskTheme;
  readonly RootNavigator: ComponentType;
}
