import type { Permission, Permissions } from './types';

/** A browser asks by itself when the time comes. */
const granted: Permission = { status: async () => 'granted', request: async () => 'granted' };

export const permissions: Permissions = { camera: granted, calendar: granted };
