import { openTestPhone } from '@ql/application/testing';
import { startClinic } from '@ql/clinic';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { files } from '@ql/platform/files';
import { messageActions } from '@ql/state/messages';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { attachmentLooks } from './attachment-looks';
import { inDisplayOrder, registerAttachmentLook } from './registry';
import { MessageSummaryItem } from './summary-item';

test('a message whose photo was refused is not called sent, and its file says why', async () => {
  for (const [type, look] of attachmentLooks) {
    registerAttachmentLook(type, look);
  }
  const clinic = await startClinic();
  clinic.faults.push({ path: '*/files/shared-file', status: 413 });
  const phone = await openTestPhone(clinic, 'unsent-photo');
  await phone.signIn('everything@example.org');
  const pathToFile = `${files.documents}/knee.jpg`;
  await files.writeText(pathToFile, 'a picture');
  const whenCreated = ZonedDateTime.now();
  const file = { id: '1', name: 'knee.jpg', mimeType: 'image/jpeg', size: 9, whenCreated };
  const draftAttachedFiles = [{ ...file, pathToFile }];
  phone.dispatch(
    messageActions.send.request({ subject: 'Knee', body: 'Look', draftAttachedFiles }),
  );
  await phone.pass(5);

  const message = throwIfUndefined([...phone.state().message.messages.values()][0]);
  const { container } = render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <MessageSummaryItem message={message} onPress={() => {}} />
        {inDisplayOrder(message.attachments).map(({ attachment, look }) =>
          look.attachmentCardRenderer?.(attachment),
        )}
      </ThemeContext>
    </Provider>,
  );
  screen.getByText('Failed to send');
  expect(container.textContent).toContain('Your clinic does not have this file.');
  phone.end();
  await clinic.stop();
});
