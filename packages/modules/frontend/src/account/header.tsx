import type { User } from '@ql/domain/people';
import { useId } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import { IconProfile } from '../drawings';
import { Drawing } from '../drawings/drawing';
import { isSolid, isThemeGradientProps, styled, useTheme } from '../theme';
import { Text } from '../widgets';

const BADGE = 85;

function roleOf({ isPatient, isPrimary, patient }: User): string {
  if (isPatient) return 'Patient';
  return `${isPrimary ? 'Primary carer' : 'Carer'} of ${patient.identity.name}`;
}

interface BandInputs {
  readonly startColor: string;
  readonly endColor: string;
}

function Band({ startColor, endColor }: BandInputs) {
  const id = useId();
  return (
    <Drawing width="100%" height="100%" viewBox="0 0 400 170" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={id} x1="0%" y1="100%" x2="100%" y2="0%">
          <Stop offset={0} stopColor={startColor} />
          <Stop offset={1} stopColor={endColor} />
        </LinearGradient>
      </Defs>
      <Path
        fill={`url(#${id})`}
        d="M0 0H400V148C344.499 162.667 281.664 170 211.494 170S70.827 162.667 0 148Z"
      />
    </Drawing>
  );
}

const Block = styled(
  View,
  { justifyContent: 'center', paddingBottom: BADGE / 2, marginBottom: BADGE / 2 },
  (_, { primitives }) => ({ paddingTop: primitives.spacing.small }),
);

const Behind = styled(View, { position: 'absolute', top: 0, bottom: 0, width: '100%' });

const HeaderText = styled(Text, { textAlign: 'center' }, (_, { myAccount, primitives }) => ({
  ...primitives.font.size.default,
  ...primitives.font.weight.semibold,
  color: myAccount.headerTextColor,
  marginHorizontal: primitives.spacing.default,
}));

const Name = styled(HeaderText, {}, (_, { primitives }) => ({
  ...primitives.font.size.larger,
  marginBottom: primitives.spacing.small,
}));

const Badge = styled(View, {
  position: 'absolute',
  left: '50%',
  marginLeft: -BADGE / 2,
  bottom: -BADGE / 2,
  width: BADGE,
  height: BADGE,
  borderRadius: BADGE / 2,
  alignItems: 'center',
  justifyContent: 'center',
});

/** Who is signed in, and what they are to the patient. */
export function MyAccountHeader({ user }: { readonly user: User }) {
  const { background, myAccount } = useTheme();
  const { headerBackground, headerIconColor } = myAccount;
  const colors = isThemeGradientProps(headerBackground)
    ? headerBackground
    : { startColor: headerBackground, endColor: headerBackground };
  const minHeight = useWindowDimensions().width * 0.425;
  return (
    <Block style={{ minHeight }}>
      <Behind>
        <Band {...colors} />
      </Behind>
      <Name role="heading">{user.identity.name}</Name>
      <HeaderText>{roleOf(user)}</HeaderText>
      <Badge
        style={{
          backgroundColor: isSolid(background) ? background.backgroundColor : colors.startColor,
        }}
      >
        <IconProfile width={80} height={80} fill={headerIconColor} />
      </Badge>
    </Block>
  );
}
