import { expect } from 'vitest';

import { systems, test } from './kit';

test.for(systems)('%s: the stand-in refuses what a phone refuses', async (system, { open }) => {
  const { run, calls } = await open(system);
  expect(run("__turboModuleProxy('NotLinked')")).toBeNull();
  expect(() => run("__turboModuleProxy('RNKeychainManager').forget()")).toThrow('not a function');
  expect(() => run('expo.modules.ExpoCrypto.forget()')).toThrow('not a function');
  expect(calls.breaches).toEqual([]);

  const few = [
    "__turboModuleProxy('Vibration').vibrate()",
    "new expo.modules.ExpoSQLite.NativeDatabase('name')",
  ];
  for (const call of few) expect(() => run(call)).toThrow('arguments, not');
  expect(() => run("__turboModuleProxy('Vibration').vibrate('long')")).toThrow('may not be "long"');
  // They fail the test even when the application catches them.
  expect(calls.breaches.splice(0)).toHaveLength(3);
});
