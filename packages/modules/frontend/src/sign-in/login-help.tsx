import { openOutside } from '@ql/application/links';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';

import type { Help } from '../information-cards/registry';
import { styled, useTheme } from '../theme';
import { InformationCardIconContainer, Text } from '../widgets';

export const loginHelpId = 'LoginHelp';

const HelpHeadingText = styled(
  Text,
  { textAlign: 'center', width: '100%' },
  (_, { login, primitives: { font, spacing } }) => ({
    ...font.size.larger,
    ...font.weight.bold,
    color: login.help.headingColor,
    marginBottom: spacing.default,
  }),
);

const HelpText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.default,
  color: primitives.colors.black,
  marginBottom: primitives.spacing.large,
}));

const Question = styled(Text, {}, (_, { login, primitives }) => ({
  ...primitives.font.weight.bold,
  color: login.help.boldColor,
}));

const HelpLinkText = styled(Text, {}, (_, { text }) => ({ color: text.linkColor }));

function openSupportWebsite() {
  const { support } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  openOutside(support.websiteUrl.value);
}

function LoginHelp() {
  const { HeaderIcon, headerIconDimensions } = useTheme().login.help;
  return (
    <>
      <InformationCardIconContainer>
        <HeaderIcon width={headerIconDimensions} />
      </InformationCardIconContainer>
      <HelpHeadingText role="heading">Getting started</HelpHeadingText>
      <HelpText>
        Log in with the email address and the password that you chose when you registered.
      </HelpText>
      <HelpText>
        <Question>Not yet registered?</Question>
        {'\n\n'}
        Please follow the link in your invitation email to register.
      </HelpText>
      <HelpText>
        If you haven't been invited to use the app yet, please ask your healthcare provider for
        access.
      </HelpText>
      <HelpText>
        <Question>Problems logging in?</Question>
        {'\n\n'}
        Please check that you are online and that you are using the correct login details.
      </HelpText>
      <HelpText>
        For technical help please visit{' '}
        <HelpLinkText onPress={openSupportWebsite}>the online support centre</HelpLinkText>.
      </HelpText>
    </>
  );
}

const loginHelpCards = [{ title: 'Login Help', body: <LoginHelp /> }];

export const loginHelp: Help = {
  id: loginHelpId,
  cardFactory: () => loginHelpCards,
};
