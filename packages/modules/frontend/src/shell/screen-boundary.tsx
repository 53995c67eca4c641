import { ensureIsError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';

import { vesk } from '../navigation';
import { Background, BodyText, HeadingText, WhiteNavButton } from '../widgets';

interface Inputs {
  readonly navigation: NavigationProp<ParamListBase>;
  readonly children: ReactNode;
}

/** Keeps a screen that breaks from taking the whole application with it. */
export class ScreenBoundary extends Component<Inputs, { readonly isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: unknown) {
    reportError(ensureIsError(error));
  }

  override render() {
    const { navigation, children } = this.props;
    if (!this.state.isBroken) return children;
    return (
      <Background>
        <HeadingText style={{ flex: 0, paddingTop: 40 }}>Oops, something went wrong</HeadingText>
        <BodyText>The error has been automatically reported to the developers.</BodyText>
        <WhiteNavButton title="Try again" onPress={() => this.setState({ isBroken: false })} />
        {navigation.canGoBack() && (
          <WhiteNavButton title="Go back" onPress={() => vesk(navigation).goBack()} />
        )}
      </Background>
    );
  }
}

/** The layout of the screens of a navigator. */
export const inBoundary = (inputs: Inputs) => <ScreenBoundary {...inputs} />;
