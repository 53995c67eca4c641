import type { VeskBuildConfiguration } from '@ql/core/build-configuration';
import type { ZonedDateTime } from '@ql/core/dates';
import type { HTTPURL } from '@ql/core/errors';

export type FeatureFlags = VeskBuildConfiguration['featureFlags'];

export interface SupportInformation {
  readonly supportEmailAddress: string;
  readonly websiteURL: HTTPURL;
  readonly feedbackEmailAddress: string;
  readonly deleteAccountUrlTemplate: string;
  readonly notificationSupportURL: HTTPURL;
  readonly productInformationUrlTemplate: string;
  readonly warrantedEnvironmentSpecificationUrl: string;
}

export type DeviceSecurity =
  | {
      readonly platform: 'ios';
      readonly isJailBroken: boolean;
      readonly isDebuggerConnected: boolean;
    }
  | {
      readonly platform: 'android';
      readonly isRooted: boolean;
      readonly isHooked: boolean;
      readonly isDebuggerConnected: boolean;
      readonly hasUserEnabledDeveloperSettings: boolean;
      readonly isAdbEnabled: boolean;
    }
  | { readonly platform?: undefined };

export interface DeviceInformation {
  readonly os: { readonly name: string; readonly version: string };
  readonly locales: readonly string[];
  readonly country?: string | undefined;
  readonly timezone: string;
  readonly fontScale: number;
  readonly userAgent?: string | undefined;
  readonly brand?: string | undefined;
  readonly deviceId?: string | undefined;
  readonly manufacturer?: string | undefined;
  readonly model?: string | undefined;
  readonly security: DeviceSecurity;
  readonly installationId?: string | undefined;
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
