import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { expect } from 'vitest';

import { greeting, signIn, systems, test } from './kit';

const USERNAME = 'library@example.org';

test.for(systems)(
  '%s: a package whose id is a path costs the patient nothing, and the other one comes',
  async (system, { clinic, storage, open }) => {
    const records = ['databases', 'documents'].map((folder) => {
      mkdirSync(path.join(storage.folder, folder), { recursive: true });
      const record = path.join(storage.folder, folder, 'record');
      writeFileSync(record, '');
      const packageId = `../../../${folder}`;
      clinic.account(USERNAME).patient.options[`CONTENT:${folder}`] = { packageId };
      const href = clinic.address('content', '/packages/sample-library/1/package.zip');
      const body = { id: packageId, version: 1, content: { href } };
      clinic.faults.push({ path: `/${folder}.json`, status: 200, body });
      return record;
    });
    const phone = await open(system);
    await signIn(phone, clinic, USERNAME);
    await phone.patient.press(/^Library/, system === 'ios' ? 'button' : 'tab');
    await phone.patient.see('Living well');
    expect(clinic.journal.map((request) => request.path)).toContain('/documents.json');
    expect(records.filter(existsSync)).toEqual(records);
    phone.stop();

    const restarted = await open(system);
    await restarted.patient.see(greeting);
  },
);
