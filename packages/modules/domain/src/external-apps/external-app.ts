declare module '@ql/core/container' {
  interface Bindings {
    AppPlatformIdentifier: AppPlatformIdentifier;
  }
}

/** The maker's applications, by the names that the platform knows them by. */
export const AppPlatformIdentifier = {
  Quenlow: 'QUENLOW',
  PinchlyConnect: 'PINCHLY-CONNECT',
  PinchlyForMen: 'PINCHLY-FOR-MEN',
  PinchlyForWomen: 'PINCHLY-FOR-WOMEN',
} as const;
export type AppPlatformIdentifier =
  (typeof AppPlatformIdentifier)[keyof typeof AppPlatformIdentifier];

export interface ExternalApp {
  readonly id: AppPlatformIdentifier;
  readonly name: string;
  readonly description: string;
  /** A packaged picture. */
  readonly icon: { readonly uri: string };
  readonly urlScheme: string;
  readonly bundleId: string;
  readonly storeLink: { readonly ios: string; readonly android: string };
}
