export interface Links {
  /** What opened the application: an address, or in browsers what follows "#/". */
  readonly launchAddress: () => Promise<string | undefined>;
  /** Hears of addresses that are opened later. */
  readonly onAddress: (listener: (address: string) => void) => void;
  /** Whether something here opens such addresses: for one of another application, whether it is installed. */
  readonly canOpen: (address: string) => Promise<boolean>;
  /** Hands an address to whatever application shows it; rejects when there is none. */
  readonly open: (address: string) => Promise<void>;
  /** Looks a place up on a map. */
  readonly showOnMap: (place: string) => Promise<void>;
  /** The application's page in the settings of the phone. */
  readonly openSettings: () => Promise<void>;
}
