import { device } from '@ql/platform/device';

export const API_CLIENT_USER_AGENT = `${device.bundleId}/${device.readableVersion} ${device.systemName}/${device.systemVersion}`;
