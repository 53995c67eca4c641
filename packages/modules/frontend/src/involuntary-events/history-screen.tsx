import type { InvoluntaryEvent } from '@ql/domain/involuntary-events';
import { involuntaryEventRecords } from '@ql/state/involuntary-events';
import { useNavigation } from '@react-navigation/native';

import { IconSymptoms } from '../drawings';
import { routing } from '../navigation';
import { HistoryList, useAllRecords } from '../widgets';
import { involuntaryEventLook } from './registry';

const whenOf = ({ whenOccurred }: InvoluntaryEvent) => whenOccurred;

/** All that the patient has noted, by month. */
export function KeySymptomHistoryScreen() {
  const { push } = routing(useNavigation());
  return (
    <HistoryList
      items={useAllRecords(involuntaryEventRecords)}
      whenOf={whenOf}
      showsTime
      textOf={({ type }) => involuntaryEventLook(type).name}
      iconOf={(event) => {
        const { summaryIconRenderer: Icon } = involuntaryEventLook(event.type);
        return (
          <Icon involuntaryEvent={event} aspectRatioPreference="wide" labelPreference="hidden" />
        );
      }}
      onOpen={({ id }) => push('InvoluntaryEvents_ViewInvoluntaryEvent', { id })}
      EmptyIcon={IconSymptoms}
      emptyText="You have not recorded any key symptoms."
    />
  );
}
