import { offerCall } from '@ql/application/links';
import { mailTo } from '@ql/application/support';
import { reportThrown } from '@ql/core/reporting';
import type { Clinic } from '@ql/domain/people';
import { links } from '@ql/platform/links';
import { appNameSelector } from '@ql/state/app-info';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ClinicLogo } from '../sign-in';
import { styled } from '../theme';
import { BoldText, PanelHeader, Text, WhiteNavButton } from '../widgets';
import { AssignedProducts } from './assigned-products';

const Band = styled(View, {}, (_, { layout, primitives }) => ({
  marginTop: -primitives.spacing.default,
  marginHorizontal: -layout.screenPadding,
  paddingHorizontal: layout.screenPadding,
}));

const Block = styled(View, { alignItems: 'center' }, (_, { primitives }) => ({
  marginVertical: primitives.spacing.large,
}));

const Detail = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  marginBottom: primitives.spacing.large,
}));

interface ContactInputs {
  readonly title: string;
  readonly text: string;
  readonly button: string;
  readonly onPress: () => void;
}

function Contact({ title, text, button, onPress }: ContactInputs) {
  return (
    <Block>
      <BoldText>{title}</BoldText>
      <Detail selectable>{text}</Detail>
      <WhiteNavButton title={button} onPress={onPress} />
    </Block>
  );
}

function ClinicContacts({ clinic }: { readonly clinic: Clinic }) {
  const appName = useSelector(appNameSelector) ?? '';
  const { emailAddress, telephoneNumber } = clinic.publicContact;
  const address = clinic.address.lines.join('\n').replace(/^\n+/, '');
  return (
    <>
      {emailAddress && (
        <Contact
          title="Email"
          text={emailAddress}
          button="Email my clinic"
          onPress={() =>
            void mailTo(emailAddress, `Message from ${appName} patient`).catch(reportThrown)
          }
        />
      )}
      {telephoneNumber && (
        <Contact
          title="Telephone"
          text={telephoneNumber}
          button="Call my clinic"
          onPress={() => offerCall(telephoneNumber)}
        />
      )}
      <Contact
        title="Address"
        text={`${clinic.name}\n${address}`}
        button="View my clinic on a map"
        onPress={() => void links.showOnMap(address).catch(reportThrown)}
      />
    </>
  );
}

export const MyClinic = ({ clinic }: { readonly clinic: Clinic }) => (
  <>
    <Band>
      <ClinicLogo />
      <AssignedProducts />
    </Band>
    <PanelHeader title="Clinic contact information" />
    <ClinicContacts clinic={clinic} />
  </>
);
