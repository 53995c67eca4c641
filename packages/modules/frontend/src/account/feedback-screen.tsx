import { reportThrown } from '@ql/core/reporting';

import { emailFeedback } from '../support';
import { BasicText, ContentSubHeader, PageContents, ScrollViewWithFade } from '../widgets';
import { ContactLink } from './contact-link';
import { useDescribedApp } from './described-app';

export function SendFeedbackScreen() {
  const { support, ...app } = useDescribedApp();
  const { feedbackEmailAddress } = support;
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentSubHeader role="heading">We value your feedback</ContentSubHeader>
        <BasicText>
          We'd love to hear your thoughts. Let us know what you like, what's frustrating and
          anything that you think would be useful to have or change.
        </BasicText>
        <BasicText>Send your feedback and suggestions to: </BasicText>
        <ContactLink
          text={feedbackEmailAddress}
          onPress={() => void emailFeedback({ ...app, feedbackEmailAddress }).catch(reportThrown)}
        />
      </PageContents>
    </ScrollViewWithFade>
  );
}
