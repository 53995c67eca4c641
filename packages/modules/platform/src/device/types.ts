export interface Device {
  readonly bundleId: string;
  readonly readableVersion: string;
  readonly systemName: string;
  readonly systemVersion: string;
  readonly brand: string;
  readonly model: string;
}
