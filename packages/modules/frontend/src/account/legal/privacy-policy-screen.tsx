import { PageContents, ScrollViewWithFade } from '../../widgets';
import { DocumentSections, useDocument } from './document';
import { privacyPolicy } from './privacy-policy';

export function OurPrivacyPolicyScreen() {
  const { supportEmailAddress, openLink } = useDocument('Privacy Policy');
  return (
    <ScrollViewWithFade>
      <PageContents>
        <DocumentSections sections={privacyPolicy(supportEmailAddress)} openLink={openLink} />
      </PageContents>
    </ScrollViewWithFade>
  );
}
