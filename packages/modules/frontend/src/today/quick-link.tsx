import { appState } from '@ql/platform/app-state';
import { analyticsActions } from '@ql/state/analytics';
import type { RootState } from '@ql/state/store';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';

import { getNavigationContainerRef, routing, useReturn } from '../navigation';
import { styled, useTheme, type Colour } from '../theme';
import { Text, ThemedPressable, themedPressableDropShadow, type IconType } from '../widgets';

export interface QuickLink {
  /** What analytics hears. */
  readonly id: string;
  readonly name: string;
  readonly Icon: IconType;
  /** The colours of another application, under white icon and name. */
  readonly face?: { readonly color: Colour; readonly Pattern: IconType };
  /** Further presses open nothing before the patient has gone and come back. */
  readonly opensOnce?: true;
  readonly isAvailable: (state: RootState) => boolean;
  readonly open: (screens: ReturnType<typeof routing>, store: Store<RootState>) => void;
}

const Frame = styled(
  ThemedPressable,
  { margin: 1, ...themedPressableDropShadow },
  (_, { upcomingActivities, primitives: { colors, corners } }) => ({
    marginLeft: upcomingActivities.spacing,
    borderRadius: corners.large,
    borderWidth: upcomingActivities.borderWidth ?? 0,
    borderColor: upcomingActivities.borderColor,
    backgroundColor: colors.white,
  }),
);

const Face = styled(
  View,
  { width: 75, height: 75, alignItems: 'center', overflow: 'hidden' },
  (_, { primitives: { corners, spacing } }) => ({
    gap: spacing.smallest,
    paddingTop: spacing.small,
    borderRadius: corners.large,
  }),
);

const Behind = styled(View, { position: 'absolute', top: 0, opacity: 0.2 });

const NameBox = styled(View, { width: 65, height: 30, justifyContent: 'center' });

const Name = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

/** Lets one press through until the patient has gone: to another screen, or out of the application. */
function useOnePress() {
  const isPressed = useRef(false);
  const leave = useReturn(() => void (isPressed.current = false));
  useEffect(() => appState.onChange((isInFront) => void (isPressed.current &&= isInFront)), []);
  return (open: () => void) => {
    if (isPressed.current) return;
    open();
    isPressed.current = true;
    leave();
  };
}

function QuickLinkButton({ id, name, Icon, face, opensOnce, open }: QuickLink) {
  const { quickLink, primitives } = useTheme();
  const { colors, font } = primitives;
  const store = useStore<RootState>();
  const once = useOnePress();
  const press = () => {
    const event = { name: 'quickLinks_ButtonTapped', parameters: { button_id: id } };
    store.dispatch(analyticsActions.logEvent.request(event));
    const openNow = () => open(routing(getNavigationContainerRef()), store);
    if (opensOnce) once(openNow);
    else openNow();
  };
  return (
    <Frame accessibilityLabel={name} onPress={press}>
      <Face style={face && { backgroundColor: face.color }}>
        {face && (
          <Behind>
            <face.Pattern width={75} height={75} fill={colors.white} />
          </Behind>
        )}
        <Icon width={28} height={28} fill={face ? colors.white : quickLink.iconColor} />
        <NameBox>
          <Name
            allowFontScaling={false}
            numberOfLines={2}
            adjustsFontSizeToFit
            style={face && [font.weight.bold, { color: colors.white }]}
          >
            {name}
          </Name>
        </NameBox>
      </Face>
    </Frame>
  );
}

/** The button on Today that leads to a feature at once, for as long as the patient has the feature. */
export const createQuickLinkButton = (link: QuickLink) => () =>
  useSelector(link.isAvailable) && <QuickLinkButton {...link} />;
