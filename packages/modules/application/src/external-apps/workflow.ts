import { externalApp } from '@ql/domain/external-apps';
import { registeredTypes } from '@ql/domain/registries';
import { externalAppsActions } from '@ql/state/external-apps';
import { assignmentChanged, type AssignmentWithNews } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { atEachReturn, putAfter } from '../workflows';

/** Keeps which companion applications the patient may use, and has them looked for. */
export function* externalAppsSaga({ platformIdentifier }: SagaDependencies) {
  const { availabilityChanged, updateInstalledStatus } = externalAppsActions;
  yield* putAfter(assignmentChanged, ({ options }: AssignmentWithNews) => {
    const others = options.appsWithAccessTo.filter((id) => id !== platformIdentifier);
    return availabilityChanged(registeredTypes(others, externalApp).map(({ id }) => id));
  });
  yield* putAfter(availabilityChanged, (available) => updateInstalledStatus.request(available));

  // One may have been installed or removed meanwhile.
  yield* atEachReturn(function* () {
    const { available } = yield* select((state: RootState) => state.externalApps);
    yield* put(updateInstalledStatus.request(available));
  });
}
