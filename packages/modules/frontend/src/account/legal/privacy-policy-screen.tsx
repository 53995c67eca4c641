import { PageContents, ScrollViewWithFade } from '../../widgets';
import { DocumentSections, useDocument } from './document';
import { legalInformation } from './legal-information';

export function OurPrivacyPolicyScreen() {
  const { supportEmailAddress, openLink } = useDocument('Privacy Policy');
  const sections = legalInformation().privacyPolicy(supportEmailAddress);
  return (
    <ScrollViewWithFade>
      <PageContents>
        <DocumentSections sections={sections} openLink={openLink} />
      </PageContents>
    </ScrollViewWithFade>
  );
}
