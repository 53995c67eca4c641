import { boundClock } from '@ql/core/container';
import { formatTemporalAmount } from '@ql/core/formatting';
import {
  checkIfProgrammePartIsBlocked,
  getProgrammePartStatus,
  getProgrammeTaskStatus,
  type Programme,
  type ProgrammePartBlockedReason,
  type ProgrammePartStatus,
  type ProgrammeTaskIdentity,
} from '@ql/domain/programmes';
import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';

import { IconTick, IconTime } from '../drawings';
import { styled, useTheme, type ProgrammeTheme } from '../theme';
import { ExpandableContainer, liftedBox, ProgressBar, Text } from '../widgets';
import { BlockedNote } from './blocked-note';
import { PartTasks, type PartTasksInputs } from './part-tasks';
import { usePlanTheme } from './plan-theme';

interface CardInputs extends PartTasksInputs {
  readonly status: ProgrammePartStatus;
  readonly blockedReason: ProgrammePartBlockedReason | undefined;
  /** How long it stays closed, as far as that is known. */
  readonly wait: string | undefined;
  readonly theme: ProgrammeTheme | undefined;
}

interface Look {
  readonly size: 'default' | 'large';
  readonly weight: 'regular' | 'bold';
  readonly align?: 'center';
  readonly card: ViewStyle;
}

const white = { backgroundColor: 'white' };

/** One leads, the others are quiet. */
const looks = {
  current: { size: 'large', weight: 'bold', card: { ...white, ...liftedBox } },
  finished: { size: 'large', weight: 'regular', card: white },
  future: {
    size: 'default',
    weight: 'regular',
    align: 'center',
    card: { backgroundColor: 'rgba(255,255,255,0.7)' },
  },
} satisfies Record<string, Look>;

const Box = styled(View, { overflow: 'hidden' }, (_, { layout, primitives }) => ({
  marginHorizontal: layout.screenPadding,
  borderRadius: primitives.corners.larger,
}));

const Heading = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  (_, { primitives: { spacing } }) => ({ gap: spacing.small, paddingVertical: spacing.small }),
);

const Name = styled(
  Text,
  { flex: 1 },
  ({ look }: { readonly look: Look }, { text, primitives: { font } }) => ({
    ...font.size[look.size],
    ...font.weight[look.weight],
    textAlign: look.align,
    color: text.defaultColor,
  }),
);

/** Drawn again only when its own part changes. */
const Card = memo(
  function Card({ status, blockedReason, wait, theme, ...inputs }: CardInputs) {
    const { layout, primitives, programmes } = useTheme();
    const { part, next, actions } = inputs;
    const { name, progressLabel, tasks } = part;
    // It goes on after a wait, so the patient should see for how long.
    const isCurrent = next !== undefined || blockedReason === 'DependencyNotResolved';
    const look = looks[isCurrent ? 'current' : status === 'Finished' ? 'finished' : 'future'];
    return (
      <Box
        style={[
          look.card,
          blockedReason && !isCurrent && { backgroundColor: programmes.secondaryColoring },
        ]}
      >
        <ExpandableContainer
          disabled={isCurrent}
          onToggle={(isOpen) => actions.togglePart(part, isOpen)}
          style={{ paddingHorizontal: layout.screenPadding }}
          headingContent={
            <Heading>
              {status === 'Finished' && (
                <IconTick
                  width={35}
                  height={35}
                  fill={primitives.colors.success}
                  accessibilityLabel={`${progressLabel} complete`}
                />
              )}
              {isCurrent && blockedReason && (
                <IconTime
                  width={35}
                  height={35}
                  fill="black"
                  accessibilityLabel={`${progressLabel} blocked`}
                />
              )}
              <Name look={look} role={isCurrent ? 'heading' : undefined}>
                {name}
              </Name>
            </Heading>
          }
          bodyContent={
            blockedReason ? (
              <BlockedNote wait={wait} />
            ) : (
              <>
                {next && (
                  <ProgressBar
                    name={`Progress in ${name}`}
                    squareEdges
                    barHeight={4}
                    current={tasks.indexOf(next)}
                    total={tasks.length}
                    barColor={theme?.progressBarColor}
                    trackColor={theme?.progressBarTrackColor}
                  />
                )}
                <PartTasks {...inputs} />
              </>
            )
          }
        />
      </Box>
    );
  },
  ({ statuses: before, ...a }, { statuses: now, ...b }) =>
    shallowEqual(before, now) && shallowEqual(a, b),
);

interface PartCardInputs extends Pick<CardInputs, 'part' | 'actions' | 'returnToNext'> {
  readonly programme: Programme;
  readonly next: ProgrammeTaskIdentity | undefined;
}

/** One part of a programme: what is done, what comes next, or why it is still closed. */
export function PartCard({ part, programme, next, ...does }: PartCardInputs) {
  const blocking = checkIfProgrammePartIsBlocked(part, programme, boundClock());
  const { blockedReason, remainingBlockTime: wait } = blocking;
  return (
    <Card
      {...does}
      part={part}
      status={getProgrammePartStatus(part, programme)}
      statuses={part.tasks.map((task) => getProgrammeTaskStatus(task, programme))}
      next={next?.part === part ? next.task : undefined}
      blockedReason={blockedReason}
      wait={wait && formatTemporalAmount(wait, 'Long')}
      theme={usePlanTheme(programme.plan)}
    />
  );
}
