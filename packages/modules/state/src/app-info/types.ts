import type { BuildConfiguration } from '@ql/core/build-configuration';
import type { ZonedDateTime } from '@ql/core/dates';
import type { HTTPURL } from '@ql/core/errors';

export type FeatureFlags = BuildConfiguration['featureFlags'];

export interface SupportInformation {
  readonly supportEmailAddress: string;
  readonly websiteURL: HTTPURL;
  readonly feedbackEmailAddress: string;
  readonly deleteAccountUrlTemplate: string;
  readonly notificationSupportURL: HTTPURL;
  readonly productInformationUrlTemplate: string;
  readonly warrantedEnvironmentSpecificationUrl: string;
}

interface DebuggableDevice {
  readonly isDebuggerConnected: boolean | undefined;
}

interface AppleSecurity extends DebuggableDevice {
  readonly platform: 'ios';
  readonly isJailBroken: boolean | undefined;
}

interface AndroidSecurity extends DebuggableDevice {
  readonly platform: 'android';
  readonly isRooted: boolean | undefined;
  readonly isHooked: boolean | undefined;
  readonly hasUserEnabledDeveloperSettings: boolean | undefined;
  readonly isAdbEnabled: boolean | undefined;
}

/** A phone whose protections have been taken off may leak what it holds. */
export type DeviceSecurity = AppleSecurity | AndroidSecurity;

export interface DeviceInformation {
  readonly os: { readonly name: string; readonly version: string };
  readonly locales: readonly string[];
  readonly country: string | undefined;
  readonly timezone: string | undefined;
  readonly fontScale: number;
  readonly userAgent: string | undefined;
  readonly brand: string;
  readonly deviceId: string | undefined;
  readonly manufacturer: string | undefined;
  readonly model: string;
  readonly security: DeviceSecurity;
  readonly installationId: string | undefined;
}

export interface ApplicationInformation {
  readonly bundleId: string;
  readonly name: string;
  readonly version: string;
  readonly whenBuilt: ZonedDateTime;
  readonly support: SupportInformation;
  readonly device: DeviceInformation;
  readonly featureFlags: FeatureFlags;
}
