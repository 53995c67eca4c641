import { sentenceCase } from '@ql/core/formatting';
import type { MeasurementType } from '@ql/domain/measurements';
import { availableChartSelector } from '@ql/state/charts';
import { measurementsOfTypeSelector } from '@ql/state/measurements';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { lastMonth, RecordsOrChart } from '../charts';
import { useMadeFrom } from '../charts/points';
import { IconInfo } from '../drawings';
import { routing } from '../navigation';
import { PanelText, RecentRecords, SummaryPanel, useToday } from '../widgets';
import { measurementChartCategory } from './chart';
import { measurementLook } from './registry';
import { MeasurementResultIcon } from './result-icon';

const AboutIcon = () => (
  <IconInfo width={20} height={20} fill="black" accessibilityLabel="About measurement" />
);

/** One type of measurement: what it is for, and how it has changed. */
export function MeasurementSummaryItem({ type }: { readonly type: MeasurementType }) {
  const { key } = type;
  const { name, description } = measurementLook(type);
  const { push } = routing(useNavigation());
  const customisation = useMadeFrom([useToday()], lastMonth);
  const chart = useSelector((state: RootState) =>
    availableChartSelector(state, measurementChartCategory, key),
  );
  const measurements = useSelector((state: RootState) => measurementsOfTypeSelector(state, type));
  const about = <PanelText>{description}</PanelText>;
  const isMeasured = measurements.length > 0;
  return (
    <SummaryPanel
      title={name}
      CustomIconCollapsed={AboutIcon}
      CustomIconExpanded={AboutIcon}
      expandedContent={isMeasured && about}
      bodyContent={
        isMeasured ? (
          <RecordsOrChart chart={chart} customisation={customisation}>
            <RecentRecords
              items={measurements}
              whenOf={({ whenMeasured }) => whenMeasured}
              iconOf={(measurement, look) => (
                <MeasurementResultIcon measurement={measurement} {...look} />
              )}
              module="measurements"
              type={key}
              openHistory={() => push('Measures_ViewHistory')}
            />
          </RecordsOrChart>
        ) : (
          about
        )
      }
      secondaryButtonTitle={sentenceCase(`Record ${name}`)}
      secondaryButtonOnPress={() => push('Measures_RecordMeasurement', { type: key })}
    />
  );
}
