import { reportThrown } from '@ql/core/reporting';
import { useIsFocused, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';

import { routing } from '../navigation';
import { useTheme } from '../theme';
import { Background, BodyText, HeadingText, ScrollView, Sheet, WhiteNavButton } from '../widgets';
import { ScreenFocus } from './screen-focus';

interface Inputs {
  readonly navigation: NavigationProp<ParamListBase>;
  readonly children: ReactNode;
}

interface BrokenScreenInputs extends Pick<Inputs, 'navigation'> {
  readonly onRetry: () => void;
}

function BrokenScreen({ navigation, onRetry }: BrokenScreenInputs) {
  const { spacing } = useTheme().primitives;
  return (
    <Background>
      <ScrollView
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          padding: spacing.large,
          gap: spacing.default,
        }}
      >
        <HeadingText role="heading" style={{ flex: 0 }}>
          Oops, something went wrong
        </HeadingText>
        <BodyText>The error has been automatically reported to the developers.</BodyText>
        <WhiteNavButton title="Try again" onPress={onRetry} />
        {navigation.canGoBack() && (
          <WhiteNavButton title="Go back" onPress={() => routing(navigation).goBack()} />
        )}
      </ScrollView>
    </Background>
  );
}

/** Keeps a screen that breaks from taking the whole application with it. */
class ScreenBoundary extends Component<Inputs, { readonly isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: unknown) {
    reportThrown(error);
  }

  override render() {
    const { navigation, children } = this.props;
    if (!this.state.isBroken) return children;
    return (
      <BrokenScreen navigation={navigation} onRetry={() => this.setState({ isBroken: false })} />
    );
  }
}

/** iPhones present forms above the root, and so above its cover. */
const ScreenSheet = () => <Sheet key={String(useIsFocused())} />;

/** The layout of the screens of a navigator. */
export const inBoundary = (inputs: Inputs) => (
  <>
    <ScreenFocus>
      <ScreenBoundary {...inputs} />
    </ScreenFocus>
    <ScreenSheet />
  </>
);
