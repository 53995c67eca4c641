import { createRegistry } from '@ql/core/registries';

import type { ProgrammePlanFactory } from './plan';

const factories = createRegistry<string, ProgrammePlanFactory>({
  missing: (id) => `No ProgrammePlanFactory for ${id}`,
  refuseDuplicate: (id) =>
    `ProgrammePlanFactory with programmePlanId ${id} already registered, ignoring request`,
});

export const registerProgrammePlanFactory = (factory: ProgrammePlanFactory) =>
  factories.register(factory.programmePlanId, factory);
export const getRegisteredProgrammePlanFactories = () => factories.values();
