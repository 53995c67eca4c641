import type { Behaviours } from '../calls';
import type { Host } from './host';

type Values = Readonly<Record<string, string>>;

/** What the service knows of one phone, and the phone of the service. */
export class Firebase {
  userId: string | null = null;
  readonly userProperties: Record<string, string | null> = {};
  readonly events: { readonly name: string; readonly parameters: object }[] = [];

  private published?: Values;
  fetched?: Values;
  active: Values = {};
  private hear?: () => void;

  /** The phone fetches it once the application listens. */
  publish(values: Values) {
    this.published = values;
    this.fetch();
  }

  listen(hear?: () => void) {
    this.hear = hear;
    this.fetch();
  }

  private fetch() {
    if (!this.hear || this.fetched === this.published) return;
    this.fetched = this.published;
    this.hear();
  }
}

export function firebase({ system, storage, tell, whenStopped }: Host): Behaviours {
  const service = storage.firebase;
  const appName = '[DEFAULT]';
  let defaults: Values = {};
  const valuesOf = (values: Values, source: string) =>
    Object.entries(values).map(([key, value]) => [key, { value, source }]);
  const state = () => ({
    constants: {
      lastFetchTime: service.fetched ? Date.now() : system === 'ios' ? 0 : -1,
      values: Object.fromEntries([
        ...valuesOf(defaults, 'default'),
        ...valuesOf(service.active, 'remote'),
      ]),
    },
  });
  whenStopped(() => service.listen());

  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: appName }, options: {} }],
        FIREBASE_RAW_JSON: '{}',
      }),
    },
    NativeRNFBTurboConfig: {
      setDefaults(_: string, values: Values) {
        defaults = values;
        return state();
      },
      activate() {
        service.active = service.fetched ?? {};
        return state();
      },
      onConfigUpdated: () =>
        service.listen(() =>
          tell('rnfb_on_config_updated', { appName, resultType: 'success', updatedKeys: [] }),
        ),
      removeConfigUpdateRegistration: () => service.listen(),
    },
    NativeRNFBTurboAnalytics: {
      logEvent: (name: string, parameters: object) =>
        void service.events.push({ name, parameters }),
      setUserId: (id: string | null) => void (service.userId = id),
      setUserProperty: (name: string, value: string | null) =>
        void (service.userProperties[name] = value),
    },
  };
}
