import { analyticsActions } from '@ql/state/analytics';
import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';

import { getNavigationContainerRef, routing } from '../navigation';
import { styled, useTheme } from '../theme';
import { Text, ThemedPressable, themedPressableDropShadow, type IconType } from '../widgets';

export interface QuickLink {
  /** What analytics hears. */
  readonly id: string;
  readonly name: string;
  readonly Icon: IconType;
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
  { width: 75, height: 75, alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.smallest, paddingTop: spacing.small }),
);

const NameBox = styled(View, { width: 65, height: 30, justifyContent: 'center' });

const Name = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

/** The button on Today that leads to a feature at once, for as long as the patient has the feature. */
export const createQuickLinkButton = ({ id, name, Icon, isAvailable, open }: QuickLink) =>
  function QuickLinkButton() {
    const { quickLink } = useTheme();
    const store = useStore<RootState>();
    if (!useSelector(isAvailable)) return null;
    const press = () => {
      const event = { name: 'quickLinks_ButtonTapped', parameters: { button_id: id } };
      store.dispatch(analyticsActions.logEvent.request(event));
      open(routing(getNavigationContainerRef()), store);
    };
    return (
      <Frame accessibilityLabel={name} onPress={press}>
        <Face>
          <Icon width={28} height={28} fill={quickLink.iconColor} />
          <NameBox>
            <Name allowFontScaling={false} numberOfLines={2} adjustsFontSizeToFit>
              {name}
            </Name>
          </NameBox>
        </Face>
      </Frame>
    );
  };
