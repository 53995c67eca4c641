import { offerCall } from '@ql/application/links';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { userSelector } from '@ql/state/user';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { emailSupport } from '../support';
import { BasicText, Bold, ContentSubHeader, PageContents, ScrollViewWithFade } from '../widgets';
import { ContactLink } from './contact-link';
import { useDescribedApp } from './described-app';

/** As people in the country write it. */
const nationalForm = (number: string) => number.replace(/^\+44/, '0');

export function ContactTechSupportScreen() {
  const user = useSelector(userSelector);
  const { support, ...app } = useDescribedApp();
  const { supportEmailAddress } = support;
  const [telephoneNumber] = useState(
    () => getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).support.supportTelephoneNumber,
  );
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentSubHeader role="heading">Having trouble using the app?</ContentSubHeader>
        <BasicText>Get technical support via email: </BasicText>
        <ContactLink
          text={supportEmailAddress}
          onPress={() =>
            void emailSupport({ ...app, user, supportEmailAddress }).catch(reportThrown)
          }
        />
        <BasicText>Or call our support line: </BasicText>
        <ContactLink
          text={nationalForm(telephoneNumber)}
          onPress={() => offerCall(telephoneNumber)}
        />
        <BasicText>
          Technical support is available from 9am to 5pm weekdays, excluding Bank Holidays.
        </BasicText>
        <BasicText>
          Calls to the technical support helpline from a landline and your mobile phone are charged
          at local rates.
        </BasicText>
        <BasicText>
          <Bold>
            Please note: The technical support team are not able to provide medical advice and do
            not have access to information about your appointments with the clinic.
          </Bold>
        </BasicText>
      </PageContents>
    </ScrollViewWithFade>
  );
}
