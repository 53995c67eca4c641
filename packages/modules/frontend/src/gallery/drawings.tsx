import { View } from 'react-native';

import * as allDrawings from '../drawings';
import { styled, useTheme } from '../theme';
import { Cell, Example, Grid } from './section';

const {
  customWaveFactory: _,
  IconDownloadProgress,
  IconPOSPin,
  QLAppIcon,
  QLLoginLogo,
  ...drawings
} = allDrawings;

const Sizes = styled(View, { flexDirection: 'row', alignItems: 'center', gap: 10 });

export function Drawings() {
  const { quickLink, programmes } = useTheme();
  const fill = quickLink.iconColor;
  return (
    <>
      <Example name="Drawings, at 45 and 20 points">
        <Grid>
          {Object.entries(drawings).map(([name, Drawing]) => (
            <Cell key={name} name={name}>
              <Sizes>
                <Drawing width={45} height={45} fill={fill} />
                <Drawing width={20} height={20} fill={fill} />
              </Sizes>
            </Cell>
          ))}
          <Cell name="IconPOSPin">
            <IconPOSPin width={45} height={45} fill={fill} outlineColor="white" outlineWidth={2} />
          </Cell>
          <Cell name="IconDownloadProgress">
            <IconDownloadProgress width={45} height={45} fill={fill} progressPercentage={75} />
          </Cell>
          <Cell name="QLAppIcon">
            <QLAppIcon width={45} />
          </Cell>
        </Grid>
      </Example>
      <Example name="QLLoginLogo">
        <QLLoginLogo width={290} />
      </Example>
      <Example name="Waves of the programme themes">
        {Object.entries(programmes.programmeThemes).map(([name, { brandedDivider }]) => (
          <View key={name} style={{ height: brandedDivider.height }}>
            <brandedDivider.Divider />
          </View>
        ))}
      </Example>
    </>
  );
}
