import type { RootState } from '@ql/state/store';
import { useSelector } from 'react-redux';

import { required } from './required';

/** What e-mails and pages tell of the application. It is known before anybody is signed in. */
export function useDescribedApp() {
  const { name, version, support, device } = useSelector(({ appInfo }: RootState) => appInfo);
  const told = 'provided from app information state';
  return {
    appInfo: {
      name: required(name, `No app name ${told}`),
      version: required(version, `No version ${told}`),
    },
    support: required(support, `No support info ${told}`),
    deviceInfo: required(device, `No device info ${told}`),
  };
}
