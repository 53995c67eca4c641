import { ZonedDateTime } from '@ql/core/dates';
import {
  medicationActions,
  medicationReducer,
  type AdministrationRecord,
} from '@ql/state/medication';

import type { Benchmarks } from '../bench';

const TEN_YEARS = 15_000;

const recordedAt = ZonedDateTime.parse('2026-03-04T10:30Z');
const medicinalProduct = {
  id: 'product',
  identity: { sourceId: 'source', sourceVersion: '1', identifier: '1' },
  name: 'Ibuprofen 200mg tablets',
  routes: [],
  dosages: [],
};

const administrations = (count: number) =>
  Array.from({ length: count }, (_, index): AdministrationRecord => ({
    id: `administration-${index}`,
    type: 'administration',
    recordedAt,
    medicinalProduct,
  }));

const load = (records: readonly AdministrationRecord[]) =>
  medicationReducer(undefined, medicationActions.loadAdministrations.success(records));

function tenTimes(run: () => unknown) {
  for (let time = 0; time < 10; time++) run();
}

export const benchmarks: Benchmarks = {
  'loading 15,000 administrations into the state': {
    against: 'a plain map of them',
    atMost: 3,
    async prepare() {
      const records = administrations(TEN_YEARS);
      return {
        measured: () => tenTimes(() => load(records)),
        baseline: () => tenTimes(() => new Map(records.map((record) => [record.id, record]))),
      };
    },
  },

  'loading 150,000 administrations into the state': {
    against: 'ten loads of a tenth',
    atMost: 4,
    async prepare() {
      const [all, tenth] = [administrations(10 * TEN_YEARS), administrations(TEN_YEARS)];
      return { measured: () => load(all), baseline: () => tenTimes(() => load(tenth)) };
    },
  },
};
