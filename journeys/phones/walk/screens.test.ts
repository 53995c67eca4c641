import { expect, inject } from 'vitest';

import { greeting, test } from '../kit';
import { reachable, stepsTo, take } from '../steps';
import { furtherWays } from '../ways';
import { faultsOf } from './faults';

test('everything on every screen can be read and pressed', async ({ open, storage }) => {
  const { system, ...display } = inject('walk');
  let phone = await open(system, { display });
  let here: string | undefined;
  for (const [name, { from, press }] of [...reachable, ...furtherWays]) {
    const isNear = from === here;
    if (!isNear) {
      phone.stop();
      phone = await open(system, { display });
      await phone.patient.see(greeting);
    }
    const before = isNear || !from ? [] : stepsTo(from);
    await take({ system, storage, phone }, ...before, ...press);
    await expect.poll(phone.screenName).toBe(name);
    here = name;
    expect.soft(await faultsOf(phone), name).toEqual([]);
  }
});
