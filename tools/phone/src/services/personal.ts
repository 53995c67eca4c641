import { writeFileSync } from 'node:fs';
import path from 'node:path';

import type { Behaviours } from '../calls';
import type { Host } from './host';

const DAY_IN_MS = 86_400_000;

const permitted = () => ({ granted: true, canAskAgain: true, status: 'granted', expires: 'never' });

/** What the patient owns or chooses: photos, calendars and dates. */
export function personal({ storage }: Host): Behaviours {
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
      addEventWithForm(_: object, event: object) {
        events.push(event);
        return { action: 'saved' };
      },
    },
    RNCDatePicker: {
      open: ({ value }: { value: number }) => ({
        action: 'dateSetAction',
        timestamp: value + DAY_IN_MS,
      }),
    },
    RNCTimePicker: {
      open: ({ value }: { value: number }) => ({ action: 'timeSetAction', timestamp: value }),
    },
  };
}
