import { createVeskApplicationBindings } from '@ql/application/start-up';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import {
  registerAssessmentType,
  registerAssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';

import type { EditionConfig } from './edition';

function populateContainer(config: EditionConfig) {
  const container = getGlobalContainer();
  createVeskApplicationBindings(container, config);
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
