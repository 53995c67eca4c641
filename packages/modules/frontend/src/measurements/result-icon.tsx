import { quantityWords, type Measurement } from '@ql/domain/measurements';

import { ActivityResultIcon, type ActivityResultIconSize } from '../widgets';

interface MeasurementResultIconInputs {
  readonly measurement: Measurement;
  readonly iconSize: ActivityResultIconSize;
  readonly label?: string;
}

/** The value over its unit. */
export function MeasurementResultIcon({
  measurement,
  iconSize,
  label,
}: MeasurementResultIconInputs) {
  const { badge, chart } = quantityWords(measurement.quantity);
  return (
    <ActivityResultIcon
      score={badge[0]}
      scoreContext={badge[1]}
      iconSize={iconSize}
      title={label}
      accessibilityLabel={[chart, label].filter(Boolean).join(', ')}
    />
  );
}
