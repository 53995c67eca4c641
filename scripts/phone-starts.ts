// What bench/first-screen.ts runs in a process of its own: starts of a bundle on the phone stand-in.
import { openPhone, Storage } from '@ql/phone';

const [address = '', username = '', password = ''] = process.argv.slice(3);
const clinic = { address: () => address };

async function start(storage: Storage, ...shown: (string | RegExp)[]) {
  const phone = await openPhone({ system: 'android', storage, clinic });
  const whenShown = await phone.patient.notice(...shown);
  phone.stop();
  return whenShown - phone.whenStarted;
}
const signedIn = new Storage();
if (process.env.EMPTY) {
  for (let i=0;i<15;i++) console.log('empty', await start(new Storage(), 'Empty'));
} else {
const phone = await openPhone({ system: 'android', storage: signedIn, clinic });
await phone.patient.fill('Email', username);
await phone.patient.fill('Password', password);
await phone.patient.press('Login');
await phone.patient.press('Continue');
await phone.patient.see(/^(Hello|Good \w+) /);
await new Promise(r=>setTimeout(r,12000));
phone.stop();
for (let i=0;i<15;i++) console.log('login', await start(new Storage(), 'Email'), 'today', await start(signedIn, /^(Hello|Good \w+) /));
}
process.exit();
