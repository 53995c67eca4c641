import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Instant, ZoneId } from '@ql/core/dates';
import { openEngine } from '@ql/platform/database';
import { random } from '@ql/platform/random';
import { beforeEach, expect, test } from 'vitest';

import { type Database, openAt } from '../database';
import { fill, type OldObjects } from '../testing';
import { schemaConfigurations } from '.';

interface Case {
  readonly before: OldObjects;
  /** Only these types, and of their objects only these fields. */
  readonly after?: OldObjects;
  readonly error?: string;
}

export function bindClock(time = '2021-06-01T08:30:00Z', zone = 'Europe/London') {
  const container = new Container();
  container.bind(COMMON_TYPES.Clock, Clock.fixed(Instant.parse(time), ZoneId.of(zone)));
  setGlobalContainer(container);
}

/** A file of the version before with these objects, moved by one. */
export async function moved(version: number, before: OldObjects): Promise<Database> {
  const sql = await openEngine(random.uuid());
  const database = openAt(sql, schemaConfigurations, version - 1);
  fill(database, version - 1, before);
  return openAt(sql, schemaConfigurations, version);
}

/** By version: each case fills a file of the version before, and moves it. */
export function testSteps(versions: Readonly<Record<number, Readonly<Record<string, Case>>>>) {
  beforeEach(() => bindClock());

  const cases = Object.entries(versions).flatMap(([version, named]) =>
    Object.entries(named).map(([name, each]) => [`${version}: ${name}`, +version, each] as const),
  );
  test.each(cases)('%s', async (_, version, { before, after = {}, error }) => {
    const moving = moved(version, before);
    if (error) return expect(moving).rejects.toThrow(error);
    const database = await moving;
    for (const [type, objects] of Object.entries(after)) {
      expect(database.objects(type), type).toMatchObject(objects);
    }
  });
}
