import type { User } from '@ql/domain/people';
import { useNavigation } from '@react-navigation/native';

import { routing } from '../navigation';
import { legalInformation } from './legal/legal-information';
import { AccountButton } from './section';

const hasClinicPrivacyPolicy = ({ patient }: User) =>
  legalInformation().partnerTrust.clinicIds.includes(patient.clinic.id.toLowerCase());

export function LegalPages({ user }: { readonly user: User }) {
  const { push } = routing(useNavigation());
  const hasTwoPolicies = hasClinicPrivacyPolicy(user);
  return (
    <>
      <AccountButton
        title="Terms and conditions"
        onPress={() => push('Common_TermsAndConditions')}
      />
      <AccountButton
        title={hasTwoPolicies ? "Quenlow's privacy policy" : 'Privacy policy'}
        onPress={() => push('Common_OurPrivacyPolicy')}
      />
      {hasTwoPolicies && (
        <AccountButton
          title="Clinic's privacy policy"
          onPress={() => push('Common_ClinicPrivacyPolicy')}
        />
      )}
      <AccountButton
        title="Third party licences"
        onPress={() => push('Common_ThirdPartyLicences')}
      />
      <AccountButton
        title="YouTube playback consent"
        onPress={() => push('Content_YouTubePlaybackConsent')}
      />
    </>
  );
}
