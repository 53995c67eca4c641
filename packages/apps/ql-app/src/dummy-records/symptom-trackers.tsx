import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import { ToolButton, ToolSection, ToolText } from '@ql/frontend/developer-tools';
import {
  AdjacentButtonContainer,
  ColumnLayout,
  LeftSide,
  RightSide,
  ThemedSwitch,
  TwoColumnItem,
} from '@ql/frontend/widgets';
import type { Database } from '@ql/persistence/database';
import { deleteAll } from '@ql/persistence/records';
import {
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
} from '@ql/persistence/symptom-trackers';
import { useState } from 'react';

import { dummySymptoms, trackerOf, type DummySymptom } from './symptoms';
import { offerExit } from './offer-exit';

interface Options {
  readonly isClearing: boolean;
  readonly runsUpToNow: boolean;
}

/** The clinic hears nothing of them. */
export const storeDummyTrackers = (
  symptoms: readonly DummySymptom[],
  { isClearing, runsUpToNow }: Options,
  database: Database,
  clock: Clock,
) =>
  database.write(() => {
    if (isClearing) deleteAll(database, StoredCBTSymptomTracker, StoredCBTSymptomObservation);
    for (const symptom of symptoms) {
      const tracker = trackerOf(symptom, runsUpToNow, clock);
      database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(tracker));
    }
  });

const describe = ({ name, observations, isStopped }: DummySymptom) =>
  `${name} (${observations}${isStopped ? ' - stopped' : ''})`;

export function DummySymptomTrackers() {
  const [selected, setSelected] = useState<readonly DummySymptom[]>([]);
  const [isClearing, setClearing] = useState(false);
  const [runsUpToNow, setRunningUpToNow] = useState(true);

  async function create() {
    const container = getGlobalContainer();
    const inOrder = dummySymptoms.filter((symptom) => selected.includes(symptom));
    storeDummyTrackers(
      inOrder,
      { isClearing, runsUpToNow },
      container.get(CORE_TYPES.Database),
      container.get(COMMON_TYPES.Clock),
    );
    await offerExit();
  }

  return (
    <ToolSection title="⛅️ Additional symptoms">
      <ToolText withMarginBottom>Populate trackers with anonymised patient data.</ToolText>
      <ColumnLayout>
        {dummySymptoms.map((symptom) => (
          <TwoColumnItem key={symptom.name}>
            <ThemedSwitch
              title={describe(symptom)}
              value={selected.includes(symptom)}
              onValueChange={(isChosen) =>
                setSelected([
                  ...selected.filter((one) => one !== symptom),
                  ...(isChosen ? [symptom] : []),
                ])
              }
            />
          </TwoColumnItem>
        ))}
      </ColumnLayout>
      <AdjacentButtonContainer>
        <LeftSide>
          <ToolButton fullwidth title="select all" onPress={() => setSelected(dummySymptoms)} />
        </LeftSide>
        <RightSide>
          <ToolButton fullwidth title="deselect all" onPress={() => setSelected([])} />
        </RightSide>
      </AdjacentButtonContainer>
      <ThemedSwitch
        title="Clear existing symptom trackers?"
        value={isClearing}
        onValueChange={setClearing}
      />
      <ThemedSwitch
        title="Active tracker dates to run up to now?"
        value={runsUpToNow}
        onValueChange={setRunningUpToNow}
      />
      <ToolButton title="Create trackers" onPress={() => void create()} />
    </ToolSection>
  );
}
