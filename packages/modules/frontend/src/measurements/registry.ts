import type { Period, ZonedDateTime } from '@ql/core/dates';
import type { MeasurementType, Quantity } from '@ql/domain/measurements';
import type { QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';

export interface MeasurementTypeFrontendConfig {
  readonly name: string;
  readonly description: string;
  /** Without one the patient is never reminded. */
  readonly reminderPeriod?: Period;
  readonly useLatestMeasurementAsInitialResponse?: boolean;
  /** What the patient is asked to confirm. */
  readonly getRecordMeasurementString?: (quantity: Quantity, whenMeasured: ZonedDateTime) => string;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const {
  register: registerMeasurementTypeFrontendConfig,
  get: measurementTypeFrontendConfig,
  clear: clearMeasurementTypeFrontendConfigs,
} = createConfigRegistry<MeasurementType, MeasurementTypeFrontendConfig>(
  'No MeasurementTypeFrontendConfig for',
);
