import { openOutside } from '@ql/application/links';
import { appNameSelector, appSupportInfoSelector } from '@ql/state/app-info';
import { useSelector } from 'react-redux';

import { useTheme } from '../theme';
import { BasicText, CriticalButton } from '../widgets';
import { required } from './required';

export function DeleteAccount() {
  const appName = useSelector(appNameSelector) ?? 'online';
  const support = required(useSelector(appSupportInfoSelector), 'No support information in state');
  const { white } = useTheme().primitives.colors;
  return (
    <>
      <BasicText>{`To delete your ${appName} account please use the link below:`}</BasicText>
      <CriticalButton
        title="Request account deletion"
        fullwidth
        textStyle={{ color: white }}
        onPress={() => openOutside(support.deleteAccountUrlTemplate)}
      />
    </>
  );
}
