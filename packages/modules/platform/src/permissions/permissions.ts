import {
  getCalendarPermissions,
  requestCalendarPermissions,
  type PermissionResponse,
} from 'expo-calendar';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

import type { Permissions, PermissionStatus } from './types';

function statusOf({ granted, canAskAgain }: PermissionResponse): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: Permissions = {
  camera: {
    status: async () => statusOf(await getCameraPermissionsAsync()),
    request: async () => statusOf(await requestCameraPermissionsAsync()),
  },
  calendar: {
    status: async () => statusOf(await getCalendarPermissions(true)),
    request: async () => statusOf(await requestCalendarPermissions(true)),
  },
};
