import { externalApp, type AppPlatformIdentifier } from '@ql/domain/external-apps';
import { device } from '@ql/platform/device';
import { externalAppsActions } from '@ql/state/external-apps';
import type { RootState } from '@ql/state/store';
import { Image, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import { IconApps } from '../drawings';
import { styled, useTheme } from '../theme';
import { FlatListWithFade, Gone, SummaryPanel, Text } from '../widgets';

/** Icon and description share a row, as long as the description has room in it. */
const About = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingHorizontal: spacing.default,
  }),
);

const Description = styled(Text, { flexGrow: 1, maxWidth: '100%' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  flexBasis: 160 * device.fontScale(),
  color: text.defaultColor,
}));

function AppEntry({ id }: { readonly id: AppPlatformIdentifier }) {
  const { name, icon, description } = externalApp(id);
  const store = useStore<RootState>();
  const open = () => {
    const isInstalled = store.getState().externalApps.installed.includes(id);
    store.dispatch(
      isInstalled
        ? externalAppsActions.launchExternalApp.request({ appPlatformIdentifier: id })
        : externalAppsActions.openExternalAppStorePage.request(id),
    );
  };
  return (
    <SummaryPanel
      title={name}
      bodyContent={
        <About>
          <Image source={icon} style={{ width: 60, height: 60 }} />
          <Description>{description}</Description>
        </About>
      }
      primaryButtonTitle="Open"
      primaryButtonOnPress={open}
    />
  );
}

/** The companion applications that the patient may use. */
export const MyAppsScreen = () => (
  <FlatListWithFade
    data={useSelector(({ externalApps }: RootState) => externalApps.available)}
    keyExtractor={(id) => id}
    renderItem={({ item }) => <AppEntry id={item} />}
    contentContainerStyle={{
      flexGrow: 1,
      paddingBottom: useTheme().primitives.spacing.default,
    }}
    ListEmptyComponent={<Gone Icon={IconApps}>Apps are no longer available</Gone>}
  />
);
