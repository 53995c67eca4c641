import { expect } from 'vitest';

import { signIn, systems, test } from './kit';

const event = (eventType: string, data?: unknown) => JSON.stringify({ eventType, data });
const command = (eventName: string) => JSON.stringify({ eventName });

test.for(systems)(
  '%s: a film plays once it is accepted, stops when its section closes, and keeps its place',
  async (system, { clinic, open }) => {
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, 'everything@example.org');
    await patient.press(/unread messages/);
    await patient.press(/articles to read/);
    await patient.press(/Links, pictures/);
    await patient.press('More films');
    await patient.press('Tap to play video', 'button', -1);
    await patient.press('accept and Play Video');

    await expect.poll(phone.webPages).toHaveLength(3);
    const film = phone.webPages()[2];
    film?.say(event('playerReady'));
    expect(film?.heard).toEqual([command('playVideo')]);
    await patient.press('More films');
    await expect.poll(() => film?.heard).toEqual(['playVideo', 'pauseVideo'].map(command));
    await patient.press('More films');

    const elsewhere = 'https://elsewhere.example.org/sign-in';
    expect(film?.ask(elsewhere)).toBe(false);
    film?.say(event('playerError', 'Not ours'), elsewhere);
    expect(phone.webPages()).toHaveLength(3);

    film?.say(event('playerError', 'Gone'));
    await patient.press('Failed to load video, tap to try again');
    await expect.poll(phone.webPages).toHaveLength(3);
    phone.webPages()[2]?.go(elsewhere);
    await patient.see('Failed to load video, tap to try again');
  },
);
