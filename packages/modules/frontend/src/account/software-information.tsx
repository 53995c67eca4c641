import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { RootState } from '@ql/state/store';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import {
  IconUKCA,
  IconUKCACatalogueNumber,
  IconUKCADateOfManufacture,
  IconUKCAManufacturer,
} from '../drawings';
import { styled } from '../theme';
import { CardText, ContentSubHeader, Text } from '../widgets';
import { useDescribedApp } from './described-app';
import { legalInformation } from './legal/legal-information';
import { required } from './required';

const SYMBOL_SIZE = 20;

// Phones differ a little. On the densest the mark must not be smaller than the law demands.
const POINTS_PER_MILLIMETRE = 163 / 25.4;
const MARK_SIZE = 5 * POINTS_PER_MILLIMETRE;

const Block = styled(View, {}, (_, { primitives }) => ({
  marginVertical: primitives.spacing.large,
}));

const LabelLine = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.small,
    marginTop: spacing.default,
    marginBottom: spacing.smallest,
  }),
);

const Symbol = styled(View, { width: SYMBOL_SIZE, height: SYMBOL_SIZE });

const Label = styled(Text, { flex: 1 }, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.weight.semibold,
  color: text.defaultColor,
}));

const Indented = styled(View, {}, (_, { primitives: { spacing } }) => ({
  marginLeft: SYMBOL_SIZE + spacing.small,
  marginBottom: spacing.small,
}));

interface EntryInputs {
  readonly label: string;
  readonly value: string;
  readonly symbol?: ReactNode;
}

const Entry = ({ label, value, symbol }: EntryInputs) => (
  <>
    <LabelLine>
      <Symbol>{symbol}</Symbol>
      <Label>{label}</Label>
    </LabelLine>
    <Indented>
      <CardText>{value}</CardText>
    </Indented>
  </>
);

const symbolSize = { width: SYMBOL_SIZE, height: SYMBOL_SIZE };

/** What the law wants to be told of a medical device. */
export function SoftwareInformation() {
  const { name, version } = useDescribedApp().appInfo;
  const { legalName, address } = legalInformation().operator;
  const whenBuilt = required(
    useSelector(({ appInfo }: RootState) => appInfo.whenBuilt),
    'No build time provided from app information state',
  );
  return (
    <Block>
      <ContentSubHeader role="heading" style={{ marginBottom: 0 }}>
        Software information
      </ContentSubHeader>
      <Entry label="App Name" value={name} />
      <Entry label="Version" value={version} symbol={<IconUKCACatalogueNumber {...symbolSize} />} />
      <Entry
        label="Date of release"
        value={formatDate(whenBuilt, StandardDateFormat.LongMonthWithYear)}
        symbol={<IconUKCADateOfManufacture {...symbolSize} />}
      />
      <Entry
        label="Manufacturer and maintainer"
        value={[legalName, ...address].join('\n')}
        symbol={<IconUKCAManufacturer {...symbolSize} />}
      />
      <Indented>
        <CardText>
          The app is intended to enable a patient to understand and track their condition and share
          it with their clinician.
        </CardText>
      </Indented>
      <Indented>
        <IconUKCA width={MARK_SIZE} height={MARK_SIZE} accessibilityLabel="UKCA" />
      </Indented>
    </Block>
  );
}
