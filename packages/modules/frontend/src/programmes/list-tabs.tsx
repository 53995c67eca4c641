import {
  getProgrammeStatus,
  type Programme,
  type ProgrammePlan,
  type ProgrammeStatus,
} from '@ql/domain/programmes';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconProgrammes } from '../drawings';
import { routing } from '../navigation';
import { styled, supplementalQuenlowBrandColors, useTheme } from '../theme';
import {
  ColumnLayout,
  NoItemsText,
  ScrollView,
  SectionTitle,
  ThemedGridButton,
  TwoColumnItem,
} from '../widgets';
import { usePlanTheme } from './plan-theme';
import { ProgrammeRow } from './programme-row';
import { PageTop, WaveEdge } from './wave-edge';

const { programmesHeaderColor } = supplementalQuenlowBrandColors;

interface TabPageInputs {
  /** Scrolls away under the wave. */
  readonly introduction?: ReactNode;
  readonly children: ReactNode;
}

function TabPage({ introduction, children }: TabPageInputs) {
  const { programmesBrandedDivider } = useTheme().programmes;
  return (
    <ScrollView stickyHeaderIndices={[1]} contentContainerStyle={{ flexGrow: 1 }}>
      <PageTop color={programmesHeaderColor}>{introduction}</PageTop>
      <WaveEdge divider={programmesBrandedDivider} color={programmesHeaderColor} />
      <View style={{ flexGrow: 1, paddingVertical: programmesBrandedDivider.height / 2 }}>
        {children}
      </View>
    </ScrollView>
  );
}

function PlanTile({ plan }: { readonly plan: ProgrammePlan }) {
  const { id, name } = plan;
  const border = usePlanTheme(plan)?.buttonBorder;
  const { push } = routing(useNavigation());
  return (
    <TwoColumnItem>
      <ThemedGridButton
        title={name}
        numberOfLines={3}
        borderColor={border?.color}
        borderWidth={border?.width}
        onPress={() => push('Programmes_ViewAvailable', { id })}
      />
    </TwoColumnItem>
  );
}

interface AvailableProgrammesInputs extends Pick<TabPageInputs, 'introduction'> {
  readonly plans: readonly ProgrammePlan[];
}

export const AvailableProgrammes = ({ plans, introduction }: AvailableProgrammesInputs) => (
  <TabPage introduction={introduction}>
    <SectionTitle>Available programmes</SectionTitle>
    {plans.length > 0 ? (
      <ColumnLayout>
        {plans.map((plan) => (
          <PlanTile key={plan.id} plan={plan} />
        ))}
      </ColumnLayout>
    ) : (
      <NoItemsText Icon={IconProgrammes}>All available programmes are in progress.</NoItemsText>
    )}
  </TabPage>
);

interface ProgrammesInputs {
  readonly programmes: readonly Programme[];
}

const Rows = styled(View, {}, (_, { primitives }) => ({ marginTop: primitives.spacing.default }));

export function ProgrammesInProgress({ programmes }: ProgrammesInputs) {
  const { push } = routing(useNavigation());
  return (
    <TabPage>
      <SectionTitle>In progress</SectionTitle>
      {programmes.length > 0 ? (
        <Rows>
          {programmes.map((programme) => (
            <ProgrammeRow
              key={programme.id}
              programme={programme}
              onPress={() => push('Programmes_ViewActive', { id: programme.id })}
            />
          ))}
        </Rows>
      ) : (
        <NoItemsText Icon={IconProgrammes}>
          You haven't got any programmes in progress at the moment. When you do, you'll find them
          here.
        </NoItemsText>
      )}
    </TabPage>
  );
}

const Ended = ({ programmes }: ProgrammesInputs) => (
  <Rows>
    {programmes.map((programme) => (
      <ProgrammeRow key={programme.id} programme={programme} />
    ))}
  </Rows>
);

export function EndedProgrammes({ programmes }: ProgrammesInputs) {
  const withStatus = (status: ProgrammeStatus) =>
    programmes.filter((programme) => getProgrammeStatus(programme) === status);
  const finished = withStatus('Finished');
  const abandoned = withStatus('Abandoned');
  const hasAbandoned = abandoned.length > 0;
  return (
    <TabPage>
      <SectionTitle>Finished programmes</SectionTitle>
      {finished.length > 0 ? (
        <Ended programmes={finished} />
      ) : (
        <View style={!hasAbandoned && { flexGrow: 1 }}>
          <NoItemsText Icon={hasAbandoned ? undefined : IconProgrammes}>
            You haven't finished any programmes yet. When you do, you'll find them here.
          </NoItemsText>
        </View>
      )}
      {hasAbandoned && (
        <>
          <SectionTitle>Abandoned programmes</SectionTitle>
          <Ended programmes={abandoned} />
        </>
      )}
    </TabPage>
  );
}
