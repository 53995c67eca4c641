import { boundClock, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { toCommaSeperatedString } from '@ql/core/formatting';
import { ToolButton, ToolSection, ToolText } from '@ql/frontend/developer-tools';
import { styled } from '@ql/frontend/theme';
import { TextField, ThemedSwitch } from '@ql/frontend/widgets';
import type { Database } from '@ql/persistence/database';
import { alert } from '@ql/platform/dialogs';
import { useState } from 'react';
import { View } from 'react-native';

import { offerExit } from './offer-exit';

export interface History {
  readonly start: ZonedDateTime;
  readonly end: ZonedDateTime;
  /** Whether it takes the place of what is stored, whoever recorded that. */
  readonly isReplacing: boolean;
}

/** Of so many weeks, which ended some weeks ago. Nothing without both numbers. */
export function spanOf(length: string, ago: string): Pick<History, 'start' | 'end'> | undefined {
  const weeks = Number.parseInt(length, 10);
  const weeksAgo = Number.parseInt(ago, 10);
  if (Number.isNaN(weeks + weeksAgo)) return undefined;
  const end = ZonedDateTime.now(boundClock()).minusWeeks(weeksAgo);
  return { start: end.minusWeeks(weeks), end };
}

/** Both ends can come. */
export const randomWhole = (least: number, most: number) =>
  least + Math.floor(Math.random() * (most - least + 1));

export const clamped = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

const Row = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.small, marginVertical: spacing.small }),
);

interface HistorySectionInputs {
  readonly title: string;
  /** What the records are called. */
  readonly noun: string;
  readonly names: readonly string[];
  readonly replacesAtFirst: boolean;
  readonly store: (database: Database, history: History) => void;
}

/** A section of the developer tools that makes records of some weeks. The clinic hears nothing of them. */
export const historySection = ({
  title,
  noun,
  names,
  replacesAtFirst,
  store,
}: HistorySectionInputs) =>
  function DummyHistory() {
    const [isReplacing, setReplacing] = useState(replacesAtFirst);
    const [length, setLength] = useState('52');
    const [ago, setAgo] = useState('0');

    async function create() {
      const span = spanOf(length, ago);
      if (!span) {
        await alert('Please enter whole numbers of weeks');
        return;
      }
      store(getGlobalContainer().get(CORE_TYPES.Database), { ...span, isReplacing });
      await offerExit();
    }

    const field = (name: string, value: string, change: (text: string) => void) => (
      <TextField
        value={value}
        onChangeText={change}
        keyboardType="numeric"
        accessibilityLabel={name}
        style={{ width: 80 }}
      />
    );
    return (
      <ToolSection title={title}>
        <ToolText withMarginBottom>
          {`These buttons add completed ${toCommaSeperatedString(names)} ${noun}`}
        </ToolText>
        <ThemedSwitch
          title={`Replace existing ${noun} of same type?`}
          value={isReplacing}
          onValueChange={setReplacing}
        />
        <Row>
          <ToolText>Generate</ToolText>
          {field('weeks of data', length, setLength)}
          <ToolText>weeks of data, ending</ToolText>
          {field('weeks ago', ago, setAgo)}
          <ToolText>weeks ago</ToolText>
        </Row>
        <ToolButton title="Go" onPress={() => void create()} />
      </ToolSection>
    );
  };
