import type { Measurement } from '@ql/domain/measurements';
import { measurementRecords } from '@ql/state/measurements';

import { IconMeasurements } from '../drawings';
import { HistoryList, useAllRecords } from '../widgets';
import { measurementLook } from './registry';
import { MeasurementResultIcon } from './result-icon';

const whenOf = ({ whenMeasured }: Measurement) => whenMeasured.toLocalDateTime();

/** All that the patient has measured, by month. */
export const MeasurementHistoryScreen = () => (
  <HistoryList
    items={useAllRecords(measurementRecords)}
    whenOf={whenOf}
    textOf={({ type }) => measurementLook(type).name}
    iconOf={(measurement) => <MeasurementResultIcon measurement={measurement} iconSize="Default" />}
    EmptyIcon={IconMeasurements}
    emptyText="You have not recorded any measurements."
  />
);
