import { useNavigation } from '@react-navigation/native';

import { routing } from '../../navigation';
import { styled } from '../../theme';
import { ContentHeader, ContentSubHeader, PageContents, ScrollViewWithFade } from '../../widgets';
import { Blocks, DocumentSections, useDocument } from './document';
import { legalInformation, PRIVACY_POLICY } from './legal-information';

const ContractWarning = styled(ContentSubHeader, { textAlign: 'center', fontStyle: 'italic' });

export function TermsAndConditionsScreen() {
  const { push } = routing(useNavigation());
  const { appName, supportEmailAddress, ...document } = useDocument('Terms & Conditions');
  const { title, preamble, warning, clauses } = legalInformation().termsAndConditions(
    appName,
    supportEmailAddress,
  );
  const openLink = (target: string) =>
    target === PRIVACY_POLICY ? push('Common_OurPrivacyPolicy') : document.openLink(target);
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentHeader role="heading">{title}</ContentHeader>
        <Blocks blocks={preamble} openLink={openLink} />
        <ContractWarning>{warning}</ContractWarning>
        <DocumentSections sections={clauses} openLink={openLink} />
      </PageContents>
    </ScrollViewWithFade>
  );
}
