import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { reporting } from '@ql/platform/reporting';
import { appInfoActions } from '@ql/state/app-info';
import { useState } from 'react';
import { View } from 'react-native';

import { done, type Run, type Section } from '../tool';
import { ToolButton, ToolField, ToolText } from '../widgets';

function ReportingStatus() {
  const { sentry } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  return (
    <ToolText withMarginBottom style={{ textAlign: 'center' }}>
      Sentry status: {sentry.enabled ? 'Enabled' : 'Disabled'}
    </ToolText>
  );
}

/** Nothing catches these errors: they go the way of any fault in a screen. */
const ThrowingButtons = () => (
  <>
    <ToolButton
      fullwidth
      title="💥 Throw an Error 💥"
      onPress={() => {
        throw new Error('Test error thrown from Development Tools');
      }}
    />
    <ToolButton
      fullwidth
      title="💥 Throw an IllegalStateError 💥"
      onPress={() => {
        throw new IllegalStateError('Test IllegalStateError thrown from Development Tools');
      }}
    />
  </>
);

function CustomError({ run }: { readonly run: Run }) {
  const [message, setMessage] = useState('');
  return (
    <View style={{ borderTopWidth: 1, borderTopColor: '#333', paddingTop: 10 }}>
      <ToolText withMarginBottom>Enter the customised error message</ToolText>
      <ToolField
        value={message}
        onChangeText={setMessage}
        accessibilityLabel="Customised error message"
      />
      <ToolButton
        fullwidth
        title="💥 Throw the customised Error 💥"
        onPress={() =>
          run(() => {
            if (!message) {
              const text = 'Please enter the customised error message, then try again.';
              return { title: 'Warning', text };
            }
            reportError(new Error(message));
            return done;
          })
        }
      />
    </View>
  );
}

export const errors: Section = {
  title: '🪖 Error handling',
  rows: [
    { Part: ReportingStatus },
    { Part: ThrowingButtons },
    { label: '💥 Trigger Native Crash 💥', tool: () => reporting.crash() },
    {
      label: '💥 Manually call reportError() 💥',
      tool() {
        reportError(
          new IllegalStateError('Test direct call of reportError() from Development Tools'),
        );
        return done;
      },
    },
    {
      label: '💥 Fake sagas exited 💥',
      tool: ({ dispatch }) => dispatch(appInfoActions.sagasExited()),
    },
    { Part: CustomError },
  ],
};
