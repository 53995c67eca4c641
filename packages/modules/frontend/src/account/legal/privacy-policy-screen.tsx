import { PageContents, ScrollViewWithFade } from '../../widgets';
import { DocumentSections, useDocument } from './document';
import { privacyPolicy } from './privacy-policy';

export const OurPrivacyPolicyScreenDefaultTitle = "Quenlow's privacy policy";

export function ConnectedOurPrivacyPolicyScreen() {
  const { supportEmailAddress, openLink } = useDocument('Privacy Policy');
  return (
    <ScrollViewWithFade>
      <PageContents>
        <DocumentSections sections={privacyPolicy(supportEmailAddress)} openLink={openLink} />
      </PageContents>
    </ScrollViewWithFade>
  );
}
