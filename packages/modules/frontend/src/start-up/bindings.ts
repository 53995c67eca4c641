import { createApiClients } from '@ql/api/clients';
import { COMMON_TYPES, CORE_TYPES, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import {
  registerAssessmentType,
  registerAssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';

import type { EditionConfig } from './edition';

function populateContainer(config: EditionConfig) {
  const container = getGlobalContainer();
  const buildConfiguration = container.get(COMMON_TYPES.VeskBuildConfiguration);
  container.bind(COMMON_TYPES.DuraduCheckOptions, {
    timeout: 10_000,
    checkConnectionInterval: 20_000,
    pingServerUrl: buildConfiguration.quenlowPlatform.duraduCheckUrl.value,
  });
  container.bind(COMMON_TYPES.AppPlatformIdentifier, config.platformIdentifier);
  container.bind(COMMON_TYPES.BuildTimestamp, config.buildTimestamp);
  container.bind(
    CORE_TYPES.ApiClients,
    createApiClients(config.apiClientFactories, buildConfiguration, {
      platformIdentifier: config.platformIdentifier,
      maxUploadSize: () => undefined,
    }),
  );
  container.bind(FRONTEND_TYPES.VeskTheme, config.theme);
}

/** Fills the container and the registries, before any workflow or screen asks them. */
export function injectVeskDependencies(config: EditionConfig) {
  console.log('🚀 Inject vesk dependencies');
  populateContainer(config);
  config.assessmentTypes.forEach(registerAssessmentType);
  for (const [type, serialisation] of config.assessmentTypeSerialisationConfigs) {
    registerAssessmentTypeSerialisationConfig(type, serialisation);
  }
}
