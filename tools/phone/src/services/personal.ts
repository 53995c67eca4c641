import { writeFileSync } from 'node:fs';
import path from 'node:path';

import type { Behaviours } from '../calls';
import type { Host } from './host';

const DAY_IN_MS = 86_400_000;
const MOMENT_IN_MS = 500;

const permitted = () => ({ granted: true, canAskAgain: true, status: 'granted', expires: 'never' });

/** What the patient owns or chooses: photos, calendars and dates. */
export function personal({ system, storage }: Host): Behaviours {
  const events: object[] = [];
  const calendar = () => ({ id: 'calendar', allowsModifications: true, isPrimary: true });

  function pickPhoto() {
    const file = path.join(storage.folder, 'caches/photo.jpg');
    writeFileSync(file, 'photo');
    const photo = {
      uri: `file://${file}`,
      fileName: 'photo.jpg',
      mimeType: 'image/jpeg',
      fileSize: 5,
      exif: { DateTimeOriginal: '2024:07:01 09:30:00' },
    };
    return { canceled: false, assets: [photo] };
  }

  return {
    ExponentImagePicker: {
      getCameraPermissionsAsync: permitted,
      requestCameraPermissionsAsync: permitted,
      launchCameraAsync: pickPhoto,
      launchImageLibraryAsync: pickPhoto,
    },
    CalendarNext: {
      getCalendarPermissions: permitted,
      requestCalendarPermissions: permitted,
      getCalendars: () => [calendar()],
      getDefaultCalendarSync: calendar,
      listEvents: () => events,
    },
    'CalendarNext.ExpoCalendar': {
      addEventWithForm(_: object, event: { readonly startNewActivityTask?: boolean }) {
        if (system === 'ios') {
          events.push(event);
          return { action: 'saved' };
        }
        // In a task of its own it answers before anybody has seen it. Calendars store after it has closed.
        const { startNewActivityTask = true } = event;
        if (!startNewActivityTask) setTimeout(() => events.push(event), MOMENT_IN_MS);
        return { action: 'done' };
      },
    },
    RNCDatePicker: {
      open: ({ value, maximumDate }: { value: number; maximumDate?: number | null }) => ({
        action: 'dateSetAction',
        timestamp: Math.min(value + DAY_IN_MS, maximumDate ?? Infinity),
      }),
    },
    RNCTimePicker: {
      open: ({ value }: { value: number }) => ({ action: 'timeSetAction', timestamp: value }),
    },
  };
}
