import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';

/** Without a clinic a diary is finished, but shared with nobody. */
export const isStandalone = () =>
  getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).isStandaloneApp;
