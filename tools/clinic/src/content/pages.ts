import { page, type Answer } from '../http/answers';
import { get, type Route } from '../http/routes';

const texts: Readonly<Record<string, readonly [title: string, text: string]>> = {
  carers: ['Carers', 'Invite somebody who looks after you, or change what they may do.'],
  support: [
    'Help with the app',
    'Call 01632 960001 on working days, or write to support@example.org.',
  ],
  products: ['About this service', 'What the service offers, and who looks after it.'],
  'delete-account': ['Delete your account', 'Ask us to delete your account and what it holds.'],
  devices: ['Supported devices', 'The phones and tablets on which we test the app.'],
  notifications: [
    'Missing reminders?',
    'Some phones stop apps to save power. Here is how to allow reminders.',
  ],
  store: ['App store', 'The companion app would be installed from here.'],
};

function answer(path: string): Answer {
  const name = path.split('/').find((segment) => segment in texts) ?? '';
  const [title, text] = texts[name] ?? ['A web site', 'This page belongs to somebody else.'];
  return page(title, `<h1>${title}</h1><p>${text}</p>`);
}

/** Any address gives a page that can be read. */
export const pageRoutes: readonly Route[] = [get('*', ({ path }) => answer(path))];
