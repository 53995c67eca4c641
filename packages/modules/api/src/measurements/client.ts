import { ensureIsError, IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type { GripStrengthMeasurement, Measurement, ThermalImage } from '@ql/domain/measurements';
import { files, StorageError } from '@ql/platform/files';

import {
  localDateTimeText,
  path,
  utcInstantText,
  utcShortText,
  type PlatformClient,
} from '../requests';

/** The upload deletes its file, and the patient keeps the photo. */
async function copyPhoto({ id, file }: ThermalImage) {
  const pathToFile = `${files.temporary}/thermal-images/${id}.jpg`;
  try {
    await files.copyFile(file.pathToFile, pathToFile);
  } catch (error) {
    if (error instanceof StorageError) throw error;
    throw new IllegalStateError(
      `Couldn't write temporary image file to file at path: ${pathToFile}, ${ensureIsError(error).message}`,
    );
  }
  return { ...file, pathToFile };
}

export const measurementsClient = ({ records, uploads }: PlatformClient) => ({
  recordMeasurement: records(
    'POST',
    (_, patient) => path`/patients/${patient}/measures/measurements`,
    ({ id, type, quantity, whenMeasured, whenRecorded }: Measurement) => {
      const { value, unit } = quantity;
      if (!type.question.expectedUnitConfigs.some((expected) => expected.unit === unit)) {
        throw new IllegalArgumentError(`Unsupported unit ${unit.propName}`);
      }
      return {
        id,
        type: type.key,
        whenMeasured: utcShortText(whenMeasured),
        whenRecorded: utcShortText(whenRecorded),
        value,
        unit: unit.propName,
      };
    },
  ),

  recordGripStrengthMeasurement: records(
    'POST',
    (_, patient) =>
      path`/patients/${patient}/conditions/rheumatoid-arthritis/grip-strength-measurements`,
    (measurement: GripStrengthMeasurement) => ({
      whenRecorded: utcInstantText(measurement.whenCompleted),
      leftHand: measurement.leftHandStrengthInGrams,
      rightHand: measurement.rightHandStrengthInGrams,
    }),
  ),

  recordThermalImage: uploads(async (image: ThermalImage, patient) => ({
    path: path`/patients/${patient}/files/thermal-images`,
    file: await copyPhoto(image),
    data: { comment: image.comment, whenTaken: localDateTimeText(image.whenTaken) },
    deleteFileAfter: true,
  })),
});
