import { openOutside } from '@ql/application/links';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { appDeviceInfoSelector, appSupportInfoSelector } from '@ql/state/app-info';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { hasHelp } from '../information-cards';
import { routing } from '../navigation';
import { alertForInstallationId } from '../support';
import { appIntroHelpId } from '../user';
import { BasicText } from '../widgets';
import { AccountButton } from './section';

const openSupportWebsite = () =>
  openOutside(getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).support.websiteUrl.value);

const informationCardConfigId = appIntroHelpId;

/** Patients of orthopaedic clinics have neither use for the website nor for the page about the app. */
export function AppSupport({ isOrthopaedic }: { readonly isOrthopaedic: boolean }) {
  const { push } = routing(useNavigation());
  const devices = useSelector(appSupportInfoSelector)?.warrantedEnvironmentSpecificationUrl;
  const installationId = useSelector(appDeviceInfoSelector)?.installationId;
  return (
    <>
      <BasicText>
        This section contains help and support for the app. If you need medical support please
        contact a medical health professional.
      </BasicText>
      {!isOrthopaedic && (
        <AccountButton title="About this app" onPress={() => push('Common_AboutApp')} />
      )}
      {hasHelp(informationCardConfigId) && (
        <AccountButton
          title="Introductory information"
          onPress={() => push('Common_InformationCard', { informationCardConfigId })}
        />
      )}
      {!isOrthopaedic && (
        <AccountButton title="Online support website" onPress={openSupportWebsite} />
      )}
      <AccountButton
        title="Notification troubleshooter"
        onPress={() => push('Notifications_Troubleshooter')}
      />
      <AccountButton title="Changing text size" onPress={() => push('Common_ChangingTextSize')} />
      {devices && (
        <AccountButton title="Supported environment/devices" onPress={() => openOutside(devices)} />
      )}
      <AccountButton
        title="Contact technical support"
        onPress={() => push('Common_ContactTechSupport')}
      />
      <AccountButton title="Feedback" onPress={() => push('Common_SendFeedback')} />
      {installationId && (
        <AccountButton
          title="Installation ID"
          onPress={() => void alertForInstallationId(installationId).catch(reportThrown)}
        />
      )}
    </>
  );
}
