import { PageContents, ScrollViewWithFade } from '../../widgets';
import { legalInformation, withoutScheme } from './legal-information';
import { LinkedParagraph } from './linked-paragraph';

export function ClinicPrivacyPolicyScreen() {
  const { name, privacyPage } = legalInformation().partnerTrust;
  const statement = [
    `${name} uses the Quenlow platform as part of the treatment of several health conditions.`,
    'We do so under our public task to deliver healthcare.',
    'We may use your data for future research, but only when it is anonymous, or with your consent or another legal approval.',
    `To find out more about how we handle your data, including your rights and whom to contact with concerns, please go to [${withoutScheme(privacyPage)}](${privacyPage}).`,
  ];
  return (
    <ScrollViewWithFade>
      <PageContents>
        <LinkedParagraph>{statement.join(' ')}</LinkedParagraph>
      </PageContents>
    </ScrollViewWithFade>
  );
}
