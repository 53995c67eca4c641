import { isSecurityDowngraded } from '@ql/application/support';
import { appState } from '@ql/platform/app-state';
import { device } from '@ql/platform/device';
import { appInfoActions, appNameSelector } from '@ql/state/app-info';
import { put, takeLatest } from 'typed-redux-saga';

import { IconWarning } from '../drawings';
import type { Help } from '../information-cards/registry';
import { getNavigationContainerRef, routing } from '../navigation';
import { styled } from '../theme';
import { todayCard, todayCardActions, todayCardLaterButton } from '../today';
import {
  CriticalButton,
  InformationCardHeader,
  InformationCardIconBackground,
  InformationCardIconContainer,
  InformationCardParagraph,
} from '../widgets';

export const insecureDeviceHelpId = 'InsecureDeviceWarning';

const downgrade = () => (device.isIOS ? 'jailbroken' : 'rooted');

const TITLE = 'You appear to be using an insecure device';

const createInsecureDeviceTodayCard = (applicationName: string) =>
  todayCard({
    type: 'ApplicationInfo',
    id: 'SecurityDowngradeWarning',
    priority: -300,
    title: TITLE,
    body: `We can't guarantee that ${applicationName} will work correctly or that your data will be secure on a ${downgrade()} device.`,
    Icon: IconWarning,
    buttons: [
      { ...todayCardLaterButton, label: 'Next' },
      {
        label: 'Read more',
        highlight: true,
        action: () =>
          routing(getNavigationContainerRef()).push('Common_InformationCard', {
            informationCardConfigId: insecureDeviceHelpId,
          }),
      },
    ],
  });

/** Warns on Today while the protections of the operating system are off. */
export function* applicationInfoFrontendSaga() {
  yield* takeLatest(appInfoActions.refresh.success, function* ({ payload }) {
    const card = createInsecureDeviceTodayCard(payload.name);
    yield* put(
      isSecurityDowngraded(payload.device.security)
        ? todayCardActions.addCards([card])
        : todayCardActions.removeCards([card.identifier]),
    );
  });
}

const ExitButton = styled(CriticalButton, {}, (_, { primitives }) => ({
  marginBottom: primitives.spacing.default,
}));

export const insecureDeviceHelp: Help = {
  id: insecureDeviceHelpId,
  cardFactory(state) {
    const word = downgrade();
    return [
      {
        title: `${word[0]?.toUpperCase()}${word.slice(1)} device detected`,
        body: (
          <>
            <InformationCardIconContainer>
              <InformationCardIconBackground>
                <IconWarning width={70} height={70} fill="white" />
              </InformationCardIconBackground>
            </InformationCardIconContainer>
            <InformationCardHeader>{TITLE}</InformationCardHeader>
            <InformationCardParagraph>
              {`We have detected that your phone has been ${word}. This could mean that your ${appNameSelector(state) ?? 'app'} data is not secure.`}
            </InformationCardParagraph>
            <InformationCardParagraph>
              {`If you were unaware that your phone was ${word} please consider contacting your phone provider for more information and advice.`}
            </InformationCardParagraph>
            <InformationCardParagraph>
              You can continue to use the app but we can't guarantee it will work correctly.
            </InformationCardParagraph>
          </>
        ),
        footer: <ExitButton title="Exit app" onPress={() => void appState.end()} />,
        buttonLabel: 'Continue using app',
      },
    ];
  },
};
