import { openOutside } from '@ql/application/links';
import type { HTTPURL } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { device } from '@ql/platform/device';
import { links } from '@ql/platform/links';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { routing } from '../navigation';
import { styled } from '../theme';
import { BasicText, BoldText, WhiteNavButton } from '../widgets';
import type { Advice, TestResult } from './test-steps';

const Block = styled(View, {}, (_, { primitives: { spacing } }) => ({
  marginTop: spacing.default,
  gap: spacing.default,
}));

const Header = styled(
  BoldText,
  { marginBottom: 0 },
  ({ result }: { readonly result: TestResult }, { primitives: { colors }, text }) => ({
    color: { Success: text.defaultColor, Failure: colors.error, Warning: colors.warning }[result],
  }),
);

interface AdviceButtonProps {
  readonly leadsTo: Advice['button'];
  /** Unknown for a moment after the start. */
  readonly supportURL: HTTPURL | undefined;
}

function AdviceButton({ leadsTo, supportURL }: AdviceButtonProps) {
  const navigation = useNavigation();
  switch (leadsTo) {
    case 'deviceSettings':
      return (
        <WhiteNavButton
          title="Open device app settings"
          onPress={() => void links.openSettings().catch(reportThrown)}
        />
      );
    case 'technicalSupport':
      return (
        <WhiteNavButton
          title="Contact technical support"
          onPress={() => routing(navigation).push('Common_ContactTechSupport')}
        />
      );
    case 'supportWebsite':
      return (
        supportURL && (
          <WhiteNavButton
            title="Visit notification support website"
            onPress={() => openOutside(supportURL.value)}
          />
        )
      );
    case undefined:
      return null;
  }
}

interface AdviceMessageProps {
  readonly advice: Advice;
  readonly result: TestResult;
  readonly supportURL: HTTPURL | undefined;
  readonly testID: string;
}

export function AdviceMessage({ advice, result, supportURL, testID }: AdviceMessageProps) {
  if (advice.isForAndroid && device.isIOS) return null;
  return (
    <Block testID={testID}>
      <Header result={result}>{advice.header}</Header>
      {advice.lines.map((line) => (
        <BasicText key={line} style={{ marginBottom: 0 }}>
          {line}
        </BasicText>
      ))}
      <AdviceButton leadsTo={advice.button} supportURL={supportURL} />
    </Block>
  );
}
