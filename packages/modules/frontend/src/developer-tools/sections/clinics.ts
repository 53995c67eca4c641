import { throwIfUndefined } from '@ql/core/errors';
import { StoredUser } from '@ql/persistence/people';
import { readSingleRow } from '@ql/persistence/records';
import { userActions } from '@ql/state/user';

import { done, type Section, type Tool } from '../tool';

const logos = {
  Test: 'http://content.elsewhere.localhost:8100/logos',
  Live: 'https://content.example.org/logos',
};

interface PresetClinic {
  readonly name: string;
  /** Names the file of its logo. */
  readonly id: string;
  readonly env: keyof typeof logos;
}

const presets: readonly PresetClinic[] = [
  { name: 'Hillside Hospital', id: 'HILLSIDE', env: 'Test' },
  { name: 'Lakeside Clinic', id: '5d1c7a90-3f0e-4b43-9a52-0c8f6e2b7001', env: 'Test' },
  { name: 'Harbour Health Centre', id: 'HARBOUR', env: 'Live' },
];

/** Until the next login brings the real clinic back. */
const pretend =
  ({ name, id, env }: PresetClinic): Tool =>
  ({ database, dispatch }) => {
    const logo = `${logos[env]}/${id}.png`;
    console.log({ imageUrl: logo });
    const read = () => throwIfUndefined(readSingleRow(database, StoredUser));
    database.write(() => database.update(read().patient.clinic, { logo, name }));
    dispatch(userActions.setUser(read().toDomainObject()));
    return done;
  };

export const clinics: Section = {
  title: '🏥 Clinic logo & name',
  rows: presets.map((clinic) => ({ label: clinic.name, tool: pretend(clinic) })),
};
