import { eventActionsOf } from '@ql/application/analytics';
import type { SagaDependencies } from '@ql/application/start-up';
import { answer, putAfter } from '@ql/application/workflows';
import { LocalTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { AppPlatformIdentifier, externalApp, type ExternalApp } from '@ql/domain/external-apps';
import { device } from '@ql/platform/device';
import { links } from '@ql/platform/links';
import { externalAppsActions } from '@ql/state/external-apps';
import { quietly } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';
import { call, put, select } from 'typed-redux-saga';

import { IconPinchlyConnect } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { keepCards, todayCard, todayCardLaterButton } from '../today';
import { launchAddress } from './addresses';

const externalAppsSelector = (state: RootState) => state.externalApps;

const launched = eventActionsOf('external-apps')(
  'ExternalAppLaunched',
  (origin: string, target: string, url: string) => ({
    origin_app_id: origin,
    target_app_id: target,
    app_url: url,
  }),
);

const installCard = ({ id, name }: ExternalApp) =>
  todayCard({
    type: 'ExternalApps',
    id,
    when: LocalTime.MAX,
    title: `Install ${name}`,
    body: `Download and install ${name} app for your pelvic floor exercises & bladder or bowel diaries`,
    Icon: IconPinchlyConnect,
    highlight: 'PINCHLYCONNECT',
    buttons: [
      todayCardLaterButton,
      {
        label: 'Show me',
        highlight: true,
        action: () => routing(getNavigationContainerRef()).push('MyApps_List'),
      },
    ],
  });

/** Finds companion applications on the phone and opens them, or the store where they are missing. */
export function* externalAppsFrontendSaga({ platformIdentifier }: SagaDependencies) {
  const { launchExternalApp, openExternalAppStorePage, updateInstalledStatus } =
    externalAppsActions;

  yield* answer(updateInstalledStatus, 'latest', function* (ids) {
    const installed: AppPlatformIdentifier[] = [];
    for (const id of ids) {
      try {
        if (yield* call(links.canOpen, `${externalApp(id).urlScheme}://`)) installed.push(id);
      } catch (error) {
        // So says Android of an application that isn't there.
        if (ensureIsError(error).message === 'Package not found') continue;
        yield* put(quietly(updateInstalledStatus.failure(new IllegalStateError(String(error)))));
      }
    }
    return installed;
  });

  const addressOf = (id: AppPlatformIdentifier, deepLink?: string) =>
    launchAddress(externalApp(id).urlScheme, platformIdentifier, deepLink);
  yield* answer(launchExternalApp, 'latest', function* (launch) {
    const { appPlatformIdentifier: id, deepLink } = launch;
    const { installed } = yield* select(externalAppsSelector);
    if (!installed.includes(id)) {
      throw new IllegalStateError(
        `External app of id ${id} cannot be launched as it is not installed.`,
      );
    }
    yield* call(links.open, addressOf(id, deepLink));
    return launch;
  });
  yield* putAfter(launchExternalApp.success, ({ appPlatformIdentifier: id, deepLink }) =>
    launched(platformIdentifier, id, addressOf(id, deepLink)),
  );

  yield* answer(openExternalAppStorePage, 'latest', function* (id) {
    const { ios, android } = externalApp(id).storeLink;
    const address = device.isIOS ? ios : android;
    if (!address) throw new IllegalStateError(`Unhandled platform: ${device.systemName}`);
    yield* call(links.open, address);
    return id;
  });

  yield* keepCards('ExternalApps', [updateInstalledStatus.success], function* () {
    const { available, installed } = yield* select(externalAppsSelector);
    const { PinchlyConnect } = AppPlatformIdentifier;
    return available.includes(PinchlyConnect) && !installed.includes(PinchlyConnect)
      ? [installCard(externalApp(PinchlyConnect))]
      : [];
  });
}
