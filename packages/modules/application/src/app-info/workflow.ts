import {
  createRedirectUrlFromTemplate,
  type BuildConfiguration,
} from '@ql/core/build-configuration';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { parseTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { kebabCase } from '@ql/core/formatting';
import { device } from '@ql/platform/device';
import {
  appInfoActions,
  type DeviceInformation,
  type DeviceSecurity,
  type SupportInformation,
} from '@ql/state/app-info';
import { authenticationActions, firstScreenDrawn } from '@ql/state/sign-in';
import { call, put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';

declare module '@ql/core/container' {
  interface Bindings {
    BuildTimestamp: string;
  }
}

function describeSupport({ support }: BuildConfiguration): SupportInformation {
  const notificationSupportURL = support.notificationSupportUrlTemplate
    .replace('%APP_ID%', () => encodeURIComponent(device.bundleId))
    .replace('%DEVICE_BRAND%', () => encodeURIComponent(kebabCase(device.brand.toLowerCase())));
  return {
    supportEmailAddress: support.supportEmailAddress,
    websiteURL: support.websiteUrl,
    feedbackEmailAddress: support.feedbackEmailAddress,
    deleteAccountUrlTemplate: createRedirectUrlFromTemplate(support.deleteAccountUrlTemplate),
    notificationSupportURL: new HTTPURL(notificationSupportURL),
    productInformationUrlTemplate: support.productInformationUrlTemplate,
    warrantedEnvironmentSpecificationUrl: createRedirectUrlFromTemplate(
      support.warrantedEnvironmentSpecificationUrlTemplate,
    ),
  };
}

export async function describeSecurity(): Promise<DeviceSecurity> {
  const [isRooted, isDebuggerConnected] = await Promise.all([
    device.isRooted(),
    device.isDebuggerConnected(),
  ]);
  if (device.isIOS) return { platform: 'ios', isJailBroken: isRooted, isDebuggerConnected };
  const [isHooked, hasUserEnabledDeveloperSettings, isAdbEnabled] = await Promise.all([
    device.isHooked(),
    device.hasDeveloperSettings(),
    device.isUsbDebuggingEnabled(),
  ]);
  return {
    platform: 'android',
    isRooted,
    isHooked,
    isDebuggerConnected,
    hasUserEnabledDeveloperSettings,
    isAdbEnabled,
  };
}

export async function describeDevice(): Promise<DeviceInformation> {
  const [security, userAgent, installationId] = await Promise.all([
    describeSecurity(),
    device.userAgent(),
    device.installationId(),
  ]);
  return {
    os: { name: device.systemName, version: device.systemVersion },
    locales: device.locales(),
    country: device.country(),
    timezone: device.timeZone(),
    fontScale: device.fontScale(),
    userAgent,
    brand: device.brand,
    deviceId: device.modelId,
    manufacturer: device.manufacturer,
    model: device.model,
    security,
    installationId,
  };
}

/** Tells the rest what application this is and what it runs on. No login ends without its version. */
export function* applicationInfoSaga({ buildConfiguration }: SagaDependencies) {
  yield* answer(appInfoActions.refresh, 'latest', function* () {
    return {
      bundleId: device.bundleId,
      name: device.applicationName,
      version: device.readableVersion,
      whenBuilt: parseTime(getGlobalContainer().get(COMMON_TYPES.BuildTimestamp)),
      support: describeSupport(buildConfiguration),
      device: yield* call(describeDevice),
      featureFlags: buildConfiguration.featureFlags,
    };
  });
  yield* putAfter(authenticationActions.logout.success, () => [
    appInfoActions.requiresSafetyCheckBeforeUse(true),
    appInfoActions.safeToUse(false),
  ]);
  yield* putAfter(firstScreenDrawn, () => appInfoActions.refresh.request());
  yield* put(appInfoActions.refresh.request());
}
