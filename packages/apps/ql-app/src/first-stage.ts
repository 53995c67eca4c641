import { getVeskBuildConfiguration } from '@ql/core/build-configuration';

getVeskBuildConfiguration();
