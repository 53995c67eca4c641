import { randomUUID } from 'node:crypto';
import { Script } from 'node:vm';

import type { Clinic } from '@ql/clinic';

import { createBridge } from './bridge';
import { readBuild } from './build/build';
import type { Build, System } from './build/types';
import { readBundle, type Bundle } from './bundle';
import { Calls } from './calls';
import { Patient } from './patient';
import { displays, onItsSide, type Display } from './screen/device';
import { faultsOf } from './screen/faults';
import { keyboard } from './screen/keyboard';
import { pictureOf } from './screen/picture';
import { createRenderer } from './screen/renderer';
import { Screen } from './screen/screen';
import { screenName } from './screen/seen';
import type { OpenAlert } from './services/alerts';
import { pressOn } from './services/notifications';
import { allServices } from './services/services';
import { webPages, type AndroidWebViews } from './services/web-views';
import type { Storage } from './storage';
import { Timers } from './timers';
import { createWorld } from './world/world';

export type { System } from './build/types';
export { readBundleText } from './bundle';
export { Storage } from './storage';

/** Read once for all phones of a process. */
const known = new Map<System, { build: Build; bundle: Bundle }>();

function read(system: System) {
  const found = known.get(system) ?? { build: readBuild(system), bundle: readBundle(system) };
  known.set(system, found);
  return found;
}

export type Phone = Awaited<ReturnType<typeof openPhone>>;

export interface PhoneInputs {
  readonly system: System;
  readonly storage: Storage;
  readonly clinic: Pick<Clinic, 'address'>;
  /** The system starts the application only to hand over an event, and nobody sees it. */
  readonly isInBackground?: boolean;
  /** The id of a reminder that the patient has pressed. */
  readonly startedBy?: string;
  /** What its window has that is unlike others of its system. */
  readonly display?: Partial<Display>;
  /** Of its region, where that isn't a point. */
  readonly decimalSign?: string;
  /** By how much its clock is ahead. */
  readonly aheadInMs?: number;
}

/** Afterwards an iPhone lets nothing run that doesn't ask for it. */
const AWAKE_IN_MS = 5000;

/** What the application lets the native side call. */
interface Callables {
  AppRegistry: {
    runApplication: (name: string, inputs: object, mode: 0) => void;
    startHeadlessTask: (id: number, name: string, details: object) => void;
  };
  RCTDeviceEventEmitter: { emit: (event: string, details: unknown) => void };
  RNCWebViewMessagingModule: AndroidWebViews;
}

/** One process of the application. What it stored is there for the next one. */
export async function openPhone(inputs: PhoneInputs) {
  const { system, storage, isInBackground = false } = inputs;
  const { build, bundle } = read(system);
  const crashes: unknown[] = [];
  const timers = new Timers((error) => crashes.push(error));
  const world = createWorld(() => timers.haveEnded, inputs.aheadInMs ?? 0);
  const { enter, globals } = world;

  const callables: { [Name in keyof Callables]?: () => Callables[Name] } = {};
  const call = <Name extends keyof Callables>(name: Name): Callables[Name] => {
    const get = callables[name];
    if (!get) throw new Error('The application did not start', { cause: crashes[0] });
    return get();
  };
  const tell = (event: string, details?: unknown) =>
    call('RCTDeviceEventEmitter').emit(event, enter(details));

  const log: string[] = [];
  const endings: (() => void)[] = [];
  const alerts: OpenAlert[] = [];
  let hasLeft = false;
  const display = { ...displays[system], ...inputs.display };
  const host = {
    ...inputs,
    display,
    isInBackground,
    hasLeft: () => hasLeft,
    tell,
    soon: timers.soon,
    turn(isOnItsSide: boolean) {
      host.display = isOnItsSide ? onItsSide(display) : display;
      tell('didUpdateDimensions', { window: host.display, screen: host.display });
    },
    whenStopped: (end: () => void) => void endings.push(end),
  };
  const answers = new Map<number, boolean>();
  const screen = new Screen(host, enter);
  const calls = new Calls(await allServices(host, screen, alerts, answers));
  const { moduleNamed, expo } = createBridge(build, calls, world);

  Object.assign(globals, timers.globals, {
    global: globals,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: () => unknown) =>
      void Object.assign(callables, { [name]: get }),
    RN$handleException(error: unknown, isFatal: boolean) {
      if (isFatal) crashes.push(error);
      return true;
    },
    RN$LegacyInterop_UIManager_getConstants: () =>
      enter({ AccessibilityEventTypes: { typeViewFocused: 8, typeViewClicked: 1 } }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: (line: string) => void log.push(line),
    __turboModuleProxy: moduleNamed,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleNamed(String(name)) }),
    __nativeComponentRegistry__hasComponent: (name: string) => !!build.viewNamed(name),
    nativeFabricUIManager: createRenderer(screen, build, calls),
    expo: {
      ...expo,
      async reloadAppAsync() {
        if (storage.openDatabases.size) calls.refuse('Android locks databases that stay open');
      },
      uuidv4: randomUUID,
    },
  });
  if (isInBackground && system === 'android') timers.rest();
  const whenStarted = performance.now();
  bundle.script.runInContext(globals);
  function drawRoot(rootTag: number) {
    const root = enter({ rootTag, initialProps: {}, fabric: true });
    call('AppRegistry').runApplication('main', root, 0);
  }
  if (!isInBackground || system === 'ios') drawRoot(1);
  function moveTo(place: 'active' | 'background') {
    hasLeft = place === 'background';
    tell('appStateDidChange', { app_state: place });
  }
  // Android starts an application before it is in front.
  if (!isInBackground && system === 'android') timers.soon(() => moveTo('active'));

  let sleep: NodeJS.Timeout | undefined;

  /** As if the application had this line. */
  const run = (text: string) => new Script(text).runInContext(globals);

  return {
    patient: new Patient(screen, alerts, keyboard(screen, host)),
    calls,
    /** What is drawn now, and where. */
    scene: () => screen.scene,
    /** The same as a page for browsers. */
    picture: () => pictureOf(screen.scene),
    screenName: () => screenName(screen.scene.views),
    faults: () => faultsOf(screen),
    /** By `performance.now`. */
    whenStarted,
    /** The lines that the application wrote to the console. */
    log,
    tell,
    /** Android's key. A window over the screens hears of it alone. */
    goBack: () => {
      const { modal } = screen.scene;
      if (modal) screen.tell(modal, 'topRequestClose');
      else tell('hardwareBackPress');
    },
    /** As after a change of "Display size". Answers with what ends the old one, once the new one is drawn. */
    drawAnew() {
      screen.draw([]);
      drawRoot(2);
      return () => run('RN$stopSurface(1)');
    },
    /** Android stops the application's timers at once. */
    leave() {
      if (system === 'android') timers.rest();
      else sleep = setTimeout(() => timers.rest(), AWAKE_IN_MS);
      moveTo('background');
    },
    comeBack() {
      clearTimeout(sleep);
      timers.goOn();
      moveTo('active');
    },
    /** As if its time had come, and the patient pressed on it or on one of its buttons. */
    pressNotification(id: string, button = 'default') {
      const event = pressOn(storage, id, button);
      if (!isInBackground) tell('app.notifee.notification-event', event);
      else if (system === 'ios') tell('app.notifee.notification-event-background', event);
      else {
        timers.goOn();
        call('AppRegistry').startHeadlessTask(1, 'app.notifee.notification-event', enter(event));
      }
    },
    /** Those that are drawn, in their order. */
    webPages: () =>
      webPages({
        system,
        screen,
        answers,
        tellAndroid: (event, details) => call('RNCWebViewMessagingModule')[event](enter(details)),
      }),
    run,
    /** What a module of the application exports by this name. */
    load: <Exported>(name: string): Exported => run(`__r(${bundle.moduleWith(name)}).${name}`),
    /** Fails when the application did what a phone would have refused. */
    stop() {
      clearTimeout(sleep);
      timers.end();
      for (const end of endings) end();
      if (calls.breaches.length) throw new Error(calls.breaches.join('\n'));
      if (crashes.length) throw new Error('The application crashed', { cause: crashes[0] });
    },
  };
}
