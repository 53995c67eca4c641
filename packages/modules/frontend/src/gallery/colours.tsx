import { View } from 'react-native';

import { brandColors, themePrimitives, styled, type Colour } from '../theme';
import { StyledLinearGradient } from '../widgets';
import { Cell, Example, Grid } from './section';

const { grey, error, warning, success } = themePrimitives.colors;

const palettes = {
  'Brand colours': brandColors,
  Greys: grey,
  Statuses: { error, warning, success },
};

const Sample = styled(View, { height: 45, borderWidth: 1, overflow: 'hidden' }, (_, theme) => ({
  borderRadius: theme.primitives.corners.default,
  borderColor: theme.primitives.colors.grey.light,
}));

function ColourSample({ colour }: { colour: Colour | readonly [Colour, Colour] }) {
  if (typeof colour === 'string') return <Sample style={{ backgroundColor: colour }} />;
  return (
    <Sample>
      <StyledLinearGradient colors={colour} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} />
    </Sample>
  );
}

export function Colours() {
  return Object.entries(palettes).map(([title, palette]) => (
    <Example key={title} name={title}>
      <Grid>
        {Object.entries(palette).map(([name, colour]) => (
          <Cell key={name} name={name}>
            <ColourSample colour={colour} />
          </Cell>
        ))}
      </Grid>
    </Example>
  ));
}
