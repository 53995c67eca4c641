import type { Permission, Permissions, PermissionStatus } from './types';

interface PermissionInMemory extends Permission {
  current: PermissionStatus;
  /** What the patient decides when asked. */
  answer: PermissionStatus;
}

function permission(): PermissionInMemory {
  const held: PermissionInMemory = {
    current: 'granted',
    answer: 'granted',
    status: async () => held.current,
    request: async () => (held.current = held.answer),
  };
  return held;
}

export const permissions = {
  camera: permission(),
  calendar: permission(),
} satisfies Permissions;
