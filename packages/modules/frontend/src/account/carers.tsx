import { openAsQuarroSecuredWebsiteUrl } from '@ql/application/links';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { clipboard } from '@ql/platform/clipboard';
import { alert } from '@ql/platform/dialogs';
import { jwtSelector } from '@ql/state/sign-in';
import { useSelector } from 'react-redux';

import { styled } from '../theme';
import { StyledNavButton, ThemedStyledText } from '../widgets';
import { carersSentence, managementSentence, relationshipSentence } from './carer-sentences';

async function openManageUsersUrl(token: QuarroJWT | undefined) {
  const { quenlowPlatform } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  const address = quenlowPlatform.carerManagementUrl.value;
  try {
    await openAsQuarroSecuredWebsiteUrl(address, token);
  } catch (error) {
    reportError(new Error(`Could not open carer management URL: ${ensureIsError(error).message}`));
    await clipboard.copy(address);
    await alert(
      'Sorry',
      `We couldn't open the link. Please try and access the following link in your web browser:\n\n${address}\n\n(The link has been copied to your device's clipboard)`,
    );
  }
}

const Sentence = styled(ThemedStyledText, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  marginBottom: primitives.spacing.small,
}));

/** Who looks after the patient. Changing that is the business of a website. */
export function PatientAndCarers({ user }: { readonly user: User }) {
  const token = useSelector(jwtSelector);
  const carers = carersSentence(user);
  return (
    <>
      <Sentence>{relationshipSentence(user)}</Sentence>
      {carers && <Sentence>{carers}</Sentence>}
      <Sentence>{managementSentence(user)}</Sentence>
      <StyledNavButton
        title={user.isPrimary ? 'Manage' : 'More'}
        onPress={() => void openManageUsersUrl(token).catch(reportThrown)}
      />
    </>
  );
}
