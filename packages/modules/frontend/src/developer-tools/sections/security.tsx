import { describeSecurity } from '@ql/application/app-info';
import { clearSecureStorage } from '@ql/application/data-wipe';
import { isSecurityDowngraded } from '@ql/application/support';
import { IllegalStateError } from '@ql/core/errors';
import { device } from '@ql/platform/device';
import { keyStore } from '@ql/platform/key-store';
import {
  appDeviceInfoSelector,
  appInfoActions,
  type AppInfoState,
  type ApplicationInformation,
  type DeviceSecurity,
} from '@ql/state/app-info';
import type { RootState } from '@ql/state/store';
import { useState } from 'react';

import { Rows } from '../rows';
import { done, type Row, type Run, type Section, type Tool } from '../tool';

/** Values are never read: they would be one press away from a screenshot. */
async function listSecrets() {
  const names = await keyStore.list();
  return Object.fromEntries(names.map((name) => [name, 'present']));
}

const tellPresence =
  (name: string): Tool =>
  async () => {
    const isPresent = (await keyStore.list()).includes(name);
    return { title: name, text: isPresent ? 'Present' : 'Not present' };
  };

function SecureStorage({ run }: { readonly run: Run }) {
  const [clearings, setClearings] = useState(0);
  const rows: readonly Row[] = [
    { label: '👀 Show contents of secure storage 👀', read: listSecrets },
    { label: '🔑 Get new realmKey 🔑', tool: tellPresence('realmKey2') },
    { label: '️🗝️ Get old realmKey 🗝️', tool: tellPresence('realmKey') },
    {
      label: '🗑 Clear secure storage 🗑️',
      async tool() {
        await clearSecureStorage();
        // What was listed is gone, so the list closes.
        setClearings(clearings + 1);
        return done;
      },
    },
  ];
  return <Rows key={clearings} rows={rows} run={run} />;
}

const isMarked = (state: RootState) => {
  const security = appDeviceInfoSelector(state)?.security;
  return !!security && isSecurityDowngraded(security);
};

function flipped(security: DeviceSecurity): DeviceSecurity {
  return security.platform === 'ios'
    ? { ...security, isJailBroken: !security.isJailBroken }
    : { ...security, isRooted: !security.isRooted };
}

const isComplete = (info: AppInfoState): info is AppInfoState & ApplicationInformation =>
  info.device !== undefined;

export const deviceSecurity: Section = {
  title: '🔒 Device security',
  rows: [
    {
      label: '🐵 Run device integrity check 🐵',
      async tool() {
        const found = await describeSecurity();
        return { title: 'Device integrity results', text: JSON.stringify(found, null, 2) };
      },
    },
    {
      label(state) {
        const [lock, not] = isMarked(state) ? ['🔓', 'not '] : ['🔒', ''];
        return `${lock}️ Mark device as ${not}${device.isIOS ? 'jailbroken' : 'rooted'} ${lock}`;
      },
      tool({ state: { appInfo }, dispatch }) {
        if (!isComplete(appInfo)) throw new IllegalStateError('The device is not known yet');
        const { device: known } = appInfo;
        const changed = { ...known, security: flipped(known.security) };
        dispatch(appInfoActions.refresh.success({ ...appInfo, device: changed }));
      },
    },
    { Part: SecureStorage },
  ],
};
