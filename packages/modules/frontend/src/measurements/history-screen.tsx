import type { Measurement } from '@ql/domain/measurements';
import { measurementsSelector } from '@ql/state/measurements';
import { useSelector } from 'react-redux';

import { IconMeasurements } from '../drawings';
import { HistoryList } from '../widgets';
import { measurementLook } from './registry';
import { MeasurementResultIcon } from './result-icon';

const whenOf = ({ whenMeasured }: Measurement) => whenMeasured.toLocalDateTime();

/** All that the patient has measured, by month. */
export const MeasurementHistoryScreen = () => (
  <HistoryList
    items={useSelector(measurementsSelector)}
    whenOf={whenOf}
    textOf={({ type }) => measurementLook(type).name}
    iconOf={(measurement) => <MeasurementResultIcon measurement={measurement} iconSize="Default" />}
    EmptyIcon={IconMeasurements}
    emptyText="You have not recorded any measurements."
  />
);
