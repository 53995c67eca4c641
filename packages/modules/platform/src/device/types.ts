/** What a phone or browser doesn't tell is absent. */
export interface Device {
  /** Rules that tell the two phone systems apart read "iOS, else Android"; browsers are "else". */
  readonly isIOS: boolean;
  readonly bundleId: string;
  readonly applicationName: string;
  readonly readableVersion: string;
  readonly systemName: string;
  readonly systemVersion: string;
  readonly brand: string;
  readonly manufacturer: string | undefined;
  readonly model: string;
  readonly modelId: string | undefined;
  /** Language tags, the preferred one first. */
  readonly locales: () => readonly string[];
  readonly country: () => string | undefined;
  readonly decimalSign: () => string;
  readonly timeZone: () => string | undefined;
  readonly fontScale: () => number;
  readonly userAgent: () => Promise<string | undefined>;
  /** Stays the same as long as the application is installed. */
  readonly installationId: () => Promise<string | undefined>;
  readonly whenInstalled: () => Promise<Date | undefined>;
  readonly ipAddress: () => Promise<string | undefined>;
  /** Whether the protections of the system have been taken off. */
  readonly isRooted: () => Promise<boolean | undefined>;
  /** Whether a tool is there that changes applications while they run. */
  readonly isHooked: () => Promise<boolean | undefined>;
  readonly isDebuggerConnected: () => Promise<boolean | undefined>;
  readonly hasDeveloperSettings: () => Promise<boolean | undefined>;
  readonly isUsbDebuggingEnabled: () => Promise<boolean | undefined>;
}
