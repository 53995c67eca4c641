import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { patientClinicIsInOrthopaedicDomain } from '@ql/domain/people';
import { appVersionSelector } from '@ql/state/app-info';
import { assignedProductOptionsSelector } from '@ql/state/products';
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import {
  IconClinician,
  IconDeleteAccount,
  IconHelp,
  IconLegal,
  IconPatients,
  IconProfile,
} from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { SyncSummary } from '../outbox';
import { useSignedInUser } from '../sign-in/signed-in-user';
import { styled } from '../theme';
import { DischargedNotice } from '../today';
import { PageContents, ScrollViewWithFade, Text } from '../widgets';
import { AppSupport } from './app-support';
import { PatientAndCarers } from './carers';
import { MyClinic } from './clinic';
import { DeleteAccount } from './delete-account';
import { MyAccountHeader } from './header';
import { LegalPages } from './legal-pages';
import { MyProfile } from './profile';
import { required } from './required';
import { ScrolledTo, useScrollTo } from './scrolled-to';
import { AccountButton, AccountSection, SectionDivider } from './section';

const Version = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
  marginTop: 'auto',
  padding: primitives.spacing.small,
}));

export function MyAccountScreen({ navigation, route }: ScreenProps<'User_MyAccount'>) {
  const user = useSignedInUser('Must be signed in with user present to display Account');
  const version = required(useSelector(appVersionSelector), 'No app version number in state');
  const hasCarers = useSelector(assignedProductOptionsSelector)?.carers ?? false;
  const isOrthopaedic = patientClinicIsInOrthopaedicDomain(user.patient);
  const [{ developmentToolsEnabled }] = useState(() =>
    getGlobalContainer().get(COMMON_TYPES.BuildConfiguration),
  );
  const { scrollView, content, scrollTo } = useScrollTo();
  // Before it is known there is nothing to scroll.
  const [height, setHeight] = useState(0);
  const section = route.params?.scrollToSection;
  const isWanted = (name: typeof section) => section === name && height > 0;

  return (
    <>
      <ScrollViewWithFade
        ref={scrollView}
        contentContainerStyle={{ flexGrow: 1 }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <View ref={content} style={{ flexGrow: 1 }}>
          {developmentToolsEnabled && (
            <PageContents>
              <AccountButton
                title="👩‍💻 Development Tools 👨‍💻"
                onPress={() => routing(navigation).push('Dev_DevelopmentTools')}
              />
            </PageContents>
          )}
          <View style={{ flexGrow: 1, minHeight: height }}>
            <ScrolledTo when={developmentToolsEnabled && isWanted(undefined)} scrollTo={scrollTo}>
              <MyAccountHeader user={user} />
              <SyncSummary />
            </ScrolledTo>
            <SectionDivider />
            <AccountSection title="My profile" Icon={IconProfile}>
              <MyProfile user={user} />
            </AccountSection>
            {hasCarers && (
              <ScrolledTo when={isWanted('PATIENT-AND-CARERS')} scrollTo={scrollTo} animated>
                <AccountSection
                  title="Patient and carers"
                  Icon={IconPatients}
                  shouldStartExpanded={section === 'PATIENT-AND-CARERS'}
                >
                  <PatientAndCarers user={user} />
                </AccountSection>
              </ScrolledTo>
            )}
            {!isOrthopaedic && (
              <ScrolledTo when={isWanted('CLINIC')} scrollTo={scrollTo} animated>
                <AccountSection
                  title="My clinic"
                  Icon={IconClinician}
                  shouldStartExpanded={section === 'CLINIC'}
                >
                  <MyClinic clinic={user.patient.clinic} />
                </AccountSection>
              </ScrolledTo>
            )}
            <AccountSection title="App support" Icon={IconHelp}>
              <AppSupport isOrthopaedic={isOrthopaedic} />
            </AccountSection>
            <AccountSection title="Legal" Icon={IconLegal}>
              <LegalPages user={user} />
            </AccountSection>
            <AccountSection title="Delete my account" Icon={IconDeleteAccount}>
              <DeleteAccount />
            </AccountSection>
            <Version>Version {version}</Version>
          </View>
        </View>
      </ScrollViewWithFade>
      <DischargedNotice allowDismissal={false} />
    </>
  );
}
