// What a released application logs, others can read on the phone.
import { getBuildConfiguration } from '@ql/core/build-configuration';

if (!__DEV__ && getBuildConfiguration().removeConsoleLogging) {
  for (const level of ['log', 'info', 'debug', 'warn', 'error', 'trace'] as const) {
    console[level] = () => {};
  }
}
