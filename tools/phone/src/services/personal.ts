import { writeFileSync } from 'node:fs';
import path from 'node:path';

import type { Behaviours } from '../calls';
import type { Host } from './host';

const DAY_IN_MS = 86_400_000;
const MOMENT_IN_MS = 500;

/** What the patient owns or chooses: photos, calendars and dates. */
export function personal({ system, storage }: Host): Behaviours {
  const events: object[] = [];
  const calendar = () => ({ id: 'calendar', allowsModifications: true, isPrimary: true });

  function question(name: string) {
    const status = () => {
      const granted = storage.permissions.get(name);
      return { granted: !!granted, canAskAgain: granted ?? true, expires: 'never' };
    };
    const request = () => {
      storage.permissions.set(name, !storage.closesNextQuestion);
      storage.closesNextQuestion = false;
      return status();
    };
    return { status, request };
  }
  const camera = question('camera');
  const calendars = question('calendars');

  function pickPhoto(fileName = 'photo.jpg') {
    const file = path.join(storage.folder, 'caches', fileName);
    writeFileSync(file, 'photo');
    const photo = {
      uri: `file://${file}`,
      fileName,
      mimeType: 'image/jpeg',
      fileSize: 5,
      exif: { DateTimeOriginal: '2024:07:01 09:30:00' },
    };
    return { canceled: false, assets: [photo] };
  }

  return {
    ExponentImagePicker: {
      getCameraPermissionsAsync: camera.status,
      requestCameraPermissionsAsync: camera.request,
      launchCameraAsync: () => pickPhoto(system === 'android' ? 'photo.jpeg' : undefined),
      launchImageLibraryAsync: () => pickPhoto(),
    },
    CalendarNext: {
      getCalendarPermissions: calendars.status,
      requestCalendarPermissions: calendars.request,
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
