// What app.json leaves open because it belongs to the build.
import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';

const { APP_LABEL, APP_URL_SCHEME } = readBuildEnvironment();

export default ({ config }) => ({ ...config, name: APP_LABEL, scheme: APP_URL_SCHEME });
