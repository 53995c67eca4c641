import { syncSummaryStatusSelector, type SyncSummaryStatus } from '@ql/state/outbox';
import { useIsFocused } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import type { ColorValue } from 'react-native';
import { useSelector } from 'react-redux';

import { IconProfile, IconSyncing, IconSyncNoInternet, IconSyncWarning } from '../drawings';
import { NavigationHeaderButton, type IconType } from '../widgets';
import { IconRotator } from './icon-rotator';

interface AccountStatus {
  readonly Icon?: IconType;
  readonly label: string;
}

const accountStatuses: Readonly<Record<SyncSummaryStatus, AccountStatus>> = {
  UpToDate: { label: 'My account' },
  Offline: {
    Icon: IconSyncNoInternet,
    label: "My account - Can't send activity to clinic while offline",
  },
  LoginAttemptThrottled: {
    Icon: IconSyncNoInternet,
    label: "My account - Can't send activity to clinic at the moment",
  },
  Syncing: { Icon: IconSyncing, label: 'My account - Sending activity to clinic' },
  FailuresWithinLast24Hours: {
    Icon: IconSyncWarning,
    label: 'My account - Recent problems sending activity to clinic',
  },
};

interface HeaderButtonMyAccountInputs {
  readonly onPress: () => void;
  readonly tintColor?: ColorValue | undefined;
}

/** Its icon takes turns with a sign of what keeps the patient's records from reaching the clinic. */
export const HeaderButtonMyAccount = memo(function HeaderButtonMyAccount({
  onPress,
  tintColor,
}: HeaderButtonMyAccountInputs) {
  const { Icon: StatusIcon, label } = accountStatuses[useSelector(syncSummaryStatusSelector)];
  const isFocused = useIsFocused();
  // A new component would start the rotation anew.
  const icon = useMemo<IconType>(() => {
    if (!StatusIcon || !isFocused) return IconProfile;
    return function RotatingIcon(inputs) {
      return (
        <IconRotator
          width={inputs.width}
          height={inputs.height}
          icon1={<IconProfile {...inputs} />}
          icon2={<StatusIcon {...inputs} />}
        />
      );
    };
  }, [StatusIcon, isFocused]);
  return (
    <NavigationHeaderButton
      icon={icon}
      label="My account"
      accessibilityLabel={label}
      fill={tintColor}
      onPress={onPress}
    />
  );
});
