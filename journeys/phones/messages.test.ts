import type { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { expect } from 'vitest';

import { signIn, systems, test } from './kit';

test.for(systems)('%s: a message arrives with its photo', async (system, { clinic, open }) => {
  const { patient: sender } = clinic.account('everything@example.org');
  const phone = await open(system);
  const { patient } = phone;
  await signIn(phone, clinic, 'everything@example.org');
  // Every photo is refused until the clinic has said which files it takes.
  const store = phone
    .load<typeof getGlobalContainer>('getGlobalContainer')()
    .get(phone.load<typeof CORE_TYPES>('CORE_TYPES').ReduxStore);
  await expect.poll(() => store.getState().files.fileUploadConfiguration).toBeDefined();
  await patient.press(/unread messages/);
  await patient.press('New message to clinic');
  await patient.press('I understand');
  await patient.fill('Message subject', 'My knee');
  await patient.fill('Message body', 'It is swollen.');
  await patient.press('Attachments');
  await patient.press('Add');
  await patient.press('Take photo...', 'menuitem');
  await patient.see('photo.jpg');
  await patient.press('Send message');
  await patient.press('Yes, send');
  await expect.poll(() => sender.messages.at(-1)).toMatchObject({ body: 'It is swollen.' });
  await expect.poll(() => sender.files.at(-1)).toMatchObject({ name: 'photo.jpg' });
});
