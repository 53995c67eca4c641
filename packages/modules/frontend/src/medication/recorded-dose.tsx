import type { PendingAdministration, UserMedication } from '@ql/domain/medication';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { IconTick } from '../drawings';
import { CardText, moveFocus, PageContents, Row } from '../widgets';
import { useDoseAnswers } from './administration-item';
import { describeAdministration } from './details';
import { keyOfAdministration } from './events';

/** The answers for doses, and what has become of the last one that waits no more. */
export function useRecordedDose(
  medication: UserMedication,
  waiting: readonly PendingAdministration[],
) {
  const { recordTakenAdministration, recordMissedAdministration } = useDoseAnswers();
  const [last, setLast] = useState<{ readonly key: string; readonly text: string }>();
  const isWaiting = waiting.some((dose) => keyOfAdministration(dose) === last?.key);

  const noting =
    (record: (dose: PendingAdministration) => void, happened: string) =>
    (dose: PendingAdministration) => {
      const text = describeAdministration(dose, [medication], happened);
      setLast({ key: keyOfAdministration(dose), text });
      record(dose);
    };
  return {
    recorded: isWaiting ? undefined : last?.text,
    answers: {
      recordTakenAdministration: noting(recordTakenAdministration, 'taken'),
      recordMissedAdministration: noting(recordMissedAdministration, 'missed'),
    },
  };
}

/** Tells what has become of a dose, and takes the focus from the buttons that have gone with it. */
export function RecordedDose({ text }: { readonly text: string }) {
  const element = useRef<View>(null);
  useEffect(() => {
    if (element.current) moveFocus(element.current);
  }, [text]);
  return (
    <View ref={element} accessible tabIndex={-1}>
      <PageContents>
        <Row gap="small">
          <IconTick width={20} height={20} fill="black" />
          <CardText style={{ flex: 1 }}>{text}</CardText>
        </Row>
      </PageContents>
    </View>
  );
}
