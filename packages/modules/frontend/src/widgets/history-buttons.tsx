import { createAnalyticsEventNameBuilder } from '@ql/application/analytics';
import { analyticsActions } from '@ql/state/analytics';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useDispatch } from 'react-redux';

import { IconHistory, IconResults } from '../drawings';
import { routing, type RouteName } from '../navigation';
import type { IconType } from './buttons';
import { NavigationHeaderButton } from './headers';

export interface OpenedHistory {
  /** The feature, as in `involuntary-events`. */
  readonly module: string;
  /** Where the button stands. */
  readonly source: 'header-icon' | 'recent-activity';
  /** The kind of record whose history it is, where it isn't that of all. */
  readonly type?: string;
}

export function historyButtonTappedEventAction({ module, source, type }: OpenedHistory) {
  return analyticsActions.logEvent.request({
    name: createAnalyticsEventNameBuilder(module)('HistoryOpened'),
    parameters: { source, type: type ?? null },
  });
}

interface HistoryButtonProps extends Pick<OpenedHistory, 'module'> {
  readonly navigateToHistoryScreen: () => void;
}

const historyButton = (icon: IconType, label: string, accessibilityLabel: string) =>
  function HistoryButton({ module, navigateToHistoryScreen }: HistoryButtonProps) {
    const dispatch = useDispatch();
    return (
      <NavigationHeaderButton
        icon={icon}
        label={label}
        accessibilityLabel={accessibilityLabel}
        onPress={() => {
          dispatch(historyButtonTappedEventAction({ module, source: 'header-icon' }));
          navigateToHistoryScreen();
        }}
      />
    );
  };

export const HeaderButtonHistory = historyButton(IconHistory, 'History', 'View history');
export const HeaderButtonResults = historyButton(IconResults, 'Results', 'View Results');

interface ListHead extends Pick<OpenedHistory, 'module'> {
  readonly title: string;
  readonly history: Extract<RouteName, `${string}_ViewHistory`>;
  readonly Button?: typeof HeaderButtonHistory;
}

/** The options of a feature's list, whose head leads to all that was recorded. */
export const listOptions =
  ({ title, module, history, Button = HeaderButtonHistory }: ListHead) =>
  ({ navigation }: { readonly navigation: Parameters<typeof routing>[0] }) =>
    ({
      title,
      headerRight: () => (
        <Button module={module} navigateToHistoryScreen={() => routing(navigation).push(history)} />
      ),
    }) satisfies NativeStackNavigationOptions;
