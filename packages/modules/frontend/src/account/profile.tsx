import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { User } from '@ql/domain/people';
import { View } from 'react-native';

import { styled } from '../theme';
import { CentredText, Text } from '../widgets';

const Row = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  (_, { primitives: { spacing } }) => ({ rowGap: spacing.large, marginBottom: spacing.large }),
);

const Column = styled(View, { flexShrink: 1 }, (_, { primitives }) => ({
  marginHorizontal: primitives.spacing.default,
}));

const Label = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.small,
  color: primitives.colors.grey.darkest,
  marginBottom: primitives.spacing.smaller,
}));

const Fact = ({ label, value }: { readonly label: string; readonly value: string }) => (
  <Column>
    <Label>{label}</Label>
    <CentredText adjustsFontSizeToFit>{value}</CentredText>
  </Column>
);

const { LongDateWithYear } = StandardDateFormat;

export const MyProfile = ({ user }: { readonly user: User }) => (
  <>
    <Row>
      <Fact label="Registered email address" value={user.email ?? ''} />
    </Row>
    <Row>
      {user.dateOfBirth && (
        <Fact label="D.O.B." value={formatDate(user.dateOfBirth, LongDateWithYear)} />
      )}
      {user.registrationDate && (
        <Fact label="Registered" value={formatDate(user.registrationDate, LongDateWithYear)} />
      )}
    </Row>
  </>
);
