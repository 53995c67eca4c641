import { describeDevice } from '@ql/application/app-info';
import { offerCall, openOutside } from '@ql/application/links';
import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import { patientClinicIsInOrthopaedicDomain } from '@ql/domain/people';
import { StoredUser } from '@ql/persistence/people';
import { appState } from '@ql/platform/app-state';
import { device } from '@ql/platform/device';
import { useState } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { styled, useTheme } from '../theme';
import { Bold, ContentSubHeader, ScrollView, Text, WhiteNavButton } from '../widgets';
import { emailSupport } from './contact';

// No workflow runs any more, and perhaps there is no database: nothing here may rest on them.

/** Patients of orthopaedic clinics have no use for it. */
function hasSupportWebsite(): boolean {
  try {
    const [user, ...others] = getGlobalContainer().get(CORE_TYPES.Database).objects(StoredUser);
    if (!user || others.length > 0) return true;
    return !patientClinicIsInOrthopaedicDomain(user.toDomainObject().patient);
  } catch (error) {
    const message = `Could not retrieve user in SagasExitedScene: ${String(error)}`;
    reportError(new IllegalStateError(message));
    return true;
  }
}

const Block = styled(View, { margin: 10 }, (_, { primitives: { spacing } }) => ({
  marginBottom: spacing.default,
  gap: spacing.default,
}));

const Paragraph = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

export function SagasExitedScreen() {
  const { layout, primitives } = useTheme();
  const { support } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  const [hasWebsite] = useState(hasSupportWebsite);
  const appInfo = { name: device.applicationName, version: device.readableVersion };

  async function emailTechSupport() {
    const deviceInfo = await describeDevice();
    const { supportEmailAddress } = support;
    await emailSupport({ appInfo, deviceInfo, supportEmailAddress });
  }

  return (
    <SafeAreaView style={{ flex: 1, marginHorizontal: layout.screenPadding }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <Block>
          <ContentSubHeader role="heading" style={{ marginBottom: 0 }}>
            Oops, something went wrong
          </ContentSubHeader>
          <Paragraph>
            An unexpected error occurred which prevents <Bold>{appInfo.name}</Bold> from continuing
            to function.
          </Paragraph>
          <Paragraph>The error has been automatically reported to the developers.</Paragraph>
          <Paragraph>
            Please try restarting the app and checking if the last thing you were doing completed
            successfully.
          </Paragraph>
          <WhiteNavButton title="Close the app" fullwidth onPress={() => void appState.end()} />
        </Block>
        <Block>
          <Paragraph>
            If you continue to encounter this error please
            {hasWebsite ? ' check the online support website for known issues, or ' : ' '}
            contact support with details of what you were trying to do at the time of the error
          </Paragraph>
          {hasWebsite && (
            <WhiteNavButton
              title="Online support website"
              fullwidth
              onPress={() => openOutside(support.websiteUrl.value)}
            />
          )}
          <WhiteNavButton
            title="Email technical support"
            fullwidth
            onPress={() => void emailTechSupport().catch(reportThrown)}
          />
          <WhiteNavButton
            title="Call technical support"
            fullwidth
            onPress={() => offerCall(support.supportTelephoneNumber)}
          />
        </Block>
        <Text style={{ textAlign: 'center', ...primitives.font.size.smaller }}>
          Version {appInfo.version}
        </Text>
      </ScrollView>
    </SafeAreaView>
  );
}
