import { apiClientFactories } from '@ql/api/clients';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { QuenlowAppRootStackNavigator } from '@ql/frontend/shell';
import type { EditionConfig } from '@ql/frontend/start-up';
import { QLTheme, QLThemePrimitives } from '@ql/frontend/theme';
import { larsAssessmentType, larsAssessmentTypeSerialisationConfig } from '@ql/questionnaires/lars';

export const quenlowEdition: EditionConfig = {
  platformIdentifier: AppPlatformIdentifier.Quenlow,
  buildTimestamp: '2026-12-22T00:00Z',
  apiClientFactories,
  appSpecificReducers: new Map(),
  assessmentTypes: [larsAssessmentType],
  assessmentTypeSerialisationConfigs: new Map([
    [larsAssessmentType, larsAssessmentTypeSerialisationConfig],
  ]),
  theme: QLTheme(QLThemePrimitives),
  RootNavigator: QuenlowAppRootStackNavigator,
};
