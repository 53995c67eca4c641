import { phoneOfEachTest } from '@ql/application/testing';
import { isFilesAttachment } from '@ql/domain/messages';
import { files } from '@ql/platform/files';
import { messageActions, messagesSelector } from '@ql/state/messages';
import type { RootState } from '@ql/state/store';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { FilesAttachmentListItem } from './shared-file-item';

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

function Letter() {
  const messages = useSelector((state: RootState) => messagesSelector(state));
  const attachments = [...messages.values()].flatMap((message) => message.attachments);
  return attachments
    .filter(isFilesAttachment)
    .slice(0, 1)
    .map(({ files }) => <FilesAttachmentListItem key="letter" files={files} />);
}

test('a letter that was cleared away, or comes once more, can be downloaded once more', async () => {
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <Letter />
      </ThemeContext>
    </Provider>,
  );
  await act(() => phone().settle());
  fireEvent.click(screen.getByText('download'));
  await act(() => phone().settle());
  await files.delete(files.caches);
  fireEvent.click(screen.getByText('open'));
  await act(() => phone().settle());
  screen.getByText('open');
  expect(await files.find(files.caches)).toBeDefined();

  clinic()
    .account(USERNAME)
    .patient.messages.push({
      id: 'again',
      sender: { staffMember: { personId: 's', name: 'Kim' } },
      whenSent: '2025-03-04T10:00:00Z',
      subject: 'Again',
      attachments: [{ type: 'FILES', fileIds: ['file-1'] }],
    });
  phone().dispatch(messageActions.refresh.request());
  await act(() => phone().settle());
  expect(screen.queryByText('open')).toBeNull();
  screen.getByText('download');
});
