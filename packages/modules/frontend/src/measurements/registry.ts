import type { Period, ZonedDateTime } from '@ql/core/dates';
import type { MeasurementType, Quantity } from '@ql/domain/measurements';
import type { QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';

export interface MeasurementLook {
  readonly name: string;
  readonly description: string;
  /** Without one the patient is never reminded. */
  readonly reminderPeriod?: Period;
  /** The domain of the clinics that want it again and again; to others one measurement is enough. */
  readonly followedIn?: string;
  /** The form begins with what was measured last. */
  readonly startsFromLatest?: boolean;
  /** What the patient is asked to confirm. */
  readonly summarise: (quantity: Quantity, whenMeasured: ZonedDateTime) => string;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const { register: registerMeasurementLook, get: measurementLook } = createConfigRegistry<
  MeasurementType,
  MeasurementLook
>('No MeasurementTypeFrontendConfig for');
