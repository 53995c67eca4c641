import { useNavigation } from '@react-navigation/native';

import { routing } from '../../navigation';
import { styled } from '../../theme';
import { ContentHeader, ContentSubHeader, PageContents, ScrollViewWithFade } from '../../widgets';
import { Blocks, DocumentSections, useDocument } from './document';
import { clauses, preamble, PRIVACY_POLICY, title, warning } from './terms-and-conditions';

const ContractWarning = styled(ContentSubHeader, { textAlign: 'center', fontStyle: 'italic' });

export function TermsAndConditionsScreen() {
  const { push } = routing(useNavigation());
  const { appName, supportEmailAddress, ...document } = useDocument('Terms & Conditions');
  const openLink = (target: string) =>
    target === PRIVACY_POLICY ? push('Common_OurPrivacyPolicy') : document.openLink(target);
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentHeader role="heading">{title}</ContentHeader>
        <Blocks blocks={preamble} openLink={openLink} />
        <ContractWarning>{warning}</ContractWarning>
        <DocumentSections sections={clauses(appName, supportEmailAddress)} openLink={openLink} />
      </PageContents>
    </ScrollViewWithFade>
  );
}
