import type { Device } from './types';

export const device: Device = {
  bundleId: 'org.example.quenlow',
  readableVersion: '1.0.0.1',
  systemName: 'Android',
  systemVersion: '16',
  brand: 'Example',
  model: 'Phone 1',
};
