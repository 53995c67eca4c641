import { deleteAllData } from '@ql/application/data-wipe';
import { boundClock, COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { appState } from '@ql/platform/app-state';
import { device } from '@ql/platform/device';
import { authenticationActions } from '@ql/state/sign-in';
import { userSelector } from '@ql/state/user';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { getNavigationContainerRef, routing } from '../navigation';
import { useTheme } from '../theme';
import {
  AdjacentButtonContainer,
  Bold,
  LeftSide,
  RightSide,
  ScrollViewWithFade,
  type ButtonType,
} from '../widgets';
import { isAvailable, Rows } from './rows';
import { sections } from './sections';
import { contentDownload } from './sections/content';
import { serverRefresh } from './sections/deletions';
import { createRun, type Run } from './tool';
import { ToolButton, ToolPanel, ToolSection, ToolText } from './widgets';

interface PairInputs {
  readonly left: ReactNode;
  readonly right: ReactNode;
}

const Pair = ({ left, right }: PairInputs) => (
  <AdjacentButtonContainer>
    <LeftSide>{left}</LeftSide>
    <RightSide>{right}</RightSide>
  </AdjacentButtonContainer>
);

const HalfButton: ButtonType = (inputs) => (
  <ToolButton fullwidth textStyle={useTheme().primitives.font.size.default} {...inputs} />
);

function WipeButton({ run }: { readonly run: Run }) {
  const [isWiping, setWiping] = useState(false);
  const wipe = async () => {
    setWiping(true);
    await run(() => deleteAllData());
    setWiping(false);
  };
  return (
    <HalfButton title="☠️ Delete all data ☠️" isProcessing={isWiping} onPress={() => void wipe()} />
  );
}

function Facts() {
  const personId = useSelector(userSelector)?.identity.personId;
  const facts = {
    'Bundle ID': device.bundleId,
    'Current timezone': boundClock().zone().id(),
    'JavaScript engine': 'HermesInternal' in globalThis ? 'Hermes' : "the browser's",
  };
  return (
    <>
      <ToolPanel>
        {Object.entries(facts).map(([name, fact]) => (
          <ToolText key={name}>
            <Bold>{name}: </Bold>
            {fact}
          </ToolText>
        ))}
      </ToolPanel>
      <ToolPanel style={{ alignItems: 'center' }}>
        <Bold>Current Person ID:</Bold>
        <ToolText selectable style={{ fontSize: 11 }}>
          {personId}
        </ToolText>
      </ToolPanel>
    </>
  );
}

/** What testers and developers change on a phone. */
export function DeveloperToolsScreen() {
  const { layout, primitives } = useTheme();
  const [container] = useState(getGlobalContainer);
  const [run] = useState(createRun);
  const { networkLogging, moduleFlags } = container.get(COMMON_TYPES.BuildConfiguration);
  const { trackingDiaries, patientPlan, messages } = moduleFlags;
  return (
    <ScrollViewWithFade style={{ backgroundColor: primitives.colors.grey.light }}>
      <View style={{ padding: layout.screenPadding }}>
        <Pair
          left={
            <HalfButton
              title="📡 Network log 📡"
              onPress={() =>
                void run(() =>
                  networkLogging
                    ? routing(getNavigationContainerRef()).push('Dev_NetworkLog')
                    : { title: 'Network logging not enabled in this build' },
                )
              }
            />
          }
          right={<WipeButton run={run} />}
        />
        <Rows run={run} rows={[contentDownload]} />
        {(trackingDiaries || patientPlan || messages) && (
          <>
            <Rows run={run} rows={[serverRefresh]} />
            <ToolText style={{ marginBottom: primitives.spacing.large }}>
              Removes local data that no longer exists on the server after a data refresh and causes
              app errors, e.g. tracking diaries.
            </ToolText>
          </>
        )}
        {container.get(CORE_TYPES.AppSpecificDevTools).map((EditionSection, place) => (
          <EditionSection key={place} />
        ))}
        {sections.filter(isAvailable).map(({ title, rows }) => (
          <ToolSection key={title} title={title}>
            <Rows rows={rows} run={run} />
          </ToolSection>
        ))}
        <Facts />
        <Pair
          left={
            <HalfButton
              title="🍃 Logout 🍃"
              onPress={() =>
                void run(({ dispatch }) => dispatch(authenticationActions.logout.request()))
              }
            />
          }
          right={<HalfButton title="🚪 Exit app 🚪" onPress={() => void run(appState.end)} />}
        />
      </View>
    </ScrollViewWithFade>
  );
}
