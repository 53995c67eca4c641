import type { ZonedDateTime } from '@ql/core/dates';
import {
  convertToMeasurementUnit,
  measurementType,
  type GripStrengthMeasurement,
  type Measurement,
  type Quantity,
  type ThermalImage,
} from '@ql/domain/measurements';

import {
  int,
  localDateTime,
  mapped,
  nonZero,
  recordOf,
  registered,
  text,
  trimmed,
  zonedDateTime,
  type Codec,
} from '../records';

const quantity: Codec<Quantity, string> = {
  type: 'string',
  store: ({ value, unit }) => JSON.stringify({ value, unit: unit.propName }),
  restore(stored) {
    const { value, unit } = JSON.parse(stored);
    return { value, unit: convertToMeasurementUnit(unit) };
  },
};

export class StoredMeasurement extends recordOf<Measurement>()('realmMeasurement', {
  id: text,
  type: registered(measurementType),
  whenRecorded: zonedDateTime,
  whenMeasured: zonedDateTime,
  quantity,
}) {}

export class StoredQLRAGripStrengthMeasurement extends recordOf<GripStrengthMeasurement>()(
  'realmQLRAGripStrengthMeasurement',
  {
    id: text,
    whenCompleted: zonedDateTime,
    leftHandStrengthInGrams: nonZero(int),
    rightHandStrengthInGrams: nonZero(int),
  },
) {}

/** All other times keep their own zone. */
const utcDateTime: Codec<ZonedDateTime, string> = {
  ...zonedDateTime,
  store: (when) => when.toInstant().toString(),
};

export class StoredQLRAThermalImage extends mapped<ThermalImage>()(
  'realmQLRAThermalImage',
  {
    id: text,
    whenTaken: localDateTime,
    pathToFile: text,
    mimeType: text,
    whenCreated: utcDateTime,
    comment: trimmed,
    fileName: text,
    fileSize: text,
  },
  {
    store: ({ file, ...image }) => ({
      ...image,
      pathToFile: file.pathToFile,
      mimeType: file.mimeType,
      whenCreated: file.whenCreated,
      fileName: file.name,
      fileSize: String(file.size),
    }),
    restore: ({ id, whenTaken, comment, ...file }) => ({
      id,
      whenTaken,
      comment,
      file: {
        name: file.fileName,
        mimeType: file.mimeType,
        size: Number(file.fileSize),
        whenCreated: file.whenCreated,
        pathToFile: file.pathToFile,
      },
    }),
  },
) {}
