import { boundClock, COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { random } from '@ql/platform/random';
import { useEffect, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';

import { A4Portrait, createPdfFactory } from '../reports';
import { useSignedInUser } from '../sign-in/signed-in-user';
import { useTheme } from '../theme';
import { Bold, ScrollView } from '../widgets';
import { sampleReports } from './sample-reports';
import { ToolButton, ToolField, ToolText } from './widgets';

const none = { requests: 0, completed: 0, failed: 0 };

const counted = (counts: typeof none, what: keyof typeof none) => ({
  ...counts,
  [what]: counts[what] + 1,
});

/** Makes one document after the other, without waiting for any. */
function useLoad(html: string, delay: number) {
  const user = useSignedInUser('A report needs its reader');
  const [counts, count] = useReducer(counted, none);
  const nextNumber = useRef(0);

  useEffect(() => {
    const make = createPdfFactory<void>(
      () => html,
      () => `${random.uuid()}.pdf`,
      A4Portrait,
    );
    async function request() {
      const number = nextNumber.current++;
      count('requests');
      try {
        const { name } = await make(undefined, boundClock(), user);
        count('completed');
        console.log(`🐛 Generated PDF ${number} - ${name}`);
      } catch (error) {
        count('failed');
        console.error(error);
      }
    }
    const timer = setInterval(() => void request(), delay);
    return () => clearInterval(timer);
  }, [html, delay, user]);
  return counts;
}

const WARNING =
  'You probably want to enable Sentry before using this so that errors can be captured!';

export function PdfTesterScreen() {
  const { layout, primitives } = useTheme();
  const [{ sentry }] = useState(() => getGlobalContainer().get(COMMON_TYPES.BuildConfiguration));
  const [samples] = useState(() => sampleReports(boundClock()));
  const [template, setTemplate] = useState<keyof typeof samples>('base');
  const [delay, setDelay] = useState(2000);
  const { requests, completed, failed } = useLoad(samples[template], delay);

  const changeDelay = (text: string) => {
    const wanted = Number(text);
    if (Number.isInteger(wanted) && wanted > 0) setDelay(wanted);
  };
  const row = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: primitives.spacing.small,
  } as const;
  const lines = [
    `Requests so far: ${requests}`,
    `Modified Template: ${template === 'modified' ? 'Yes' : 'No'}`,
    `Completed: ${completed}`,
    `Failed: ${failed}`,
  ];
  return (
    <ScrollView contentContainerStyle={{ padding: layout.screenPadding }}>
      {!sentry.enabled && (
        <View style={[row, { marginBottom: primitives.spacing.default }]}>
          <Bold>⚠️</Bold>
          <Bold style={{ flex: 1, textAlign: 'center' }}>{WARNING}</Bold>
          <Bold>⚠️</Bold>
        </View>
      )}
      <View style={row}>
        <ToolText withMarginBottom>Delay (ms):</ToolText>
        <ToolField
          defaultValue={String(delay)}
          keyboardType="number-pad"
          returnKeyType="done"
          accessibilityLabel="Delay (ms)"
          onSubmitEditing={({ nativeEvent }) => changeDelay(nativeEvent.text)}
          style={{ flex: 1 }}
        />
      </View>
      {lines.map((line) => (
        <ToolText key={line} withMarginBottom style={{ textAlign: 'center' }}>
          {line}
        </ToolText>
      ))}
      <ToolButton title="Use Modified Template" onPress={() => setTemplate('modified')} />
    </ScrollView>
  );
}
