import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock } from '@ql/core/dates';
import { registerAssessmentType } from '@ql/domain/assessments';
import { openStoredDatabase } from '@ql/persistence/database';
import { StoredProgrammePlan } from '@ql/persistence/programmes';
import { fill } from '@ql/persistence/testing';
import { expect, test, vi } from 'vitest';

import { programmePlans } from '.';
import { assessments } from '../assessments';

/** The one task that new phones may skip, and those with the older course may not. */
const NEVER_SKIPPED = 'MORVA-WXL-CORONAVIRUS-FATIGUE::in-this-section-3';

const ids = [
  'MORVA-WXL-CORONAVIRUS-ANXIETY',
  'MORVA-WXL-CORONAVIRUS-ASSESSMENT',
  'MORVA-WXL-CORONAVIRUS-BRAIN-FOG',
  'MORVA-WXL-CORONAVIRUS-BREATHLESSNESS',
  'MORVA-WXL-CORONAVIRUS-FATIGUE',
  'MORVA-WXL-CORONAVIRUS-INTRODUCTION-TO-LONG-COVID',
  'MORVA-WXL-CORONAVIRUS-MINDFULNESS-MEDITATIONS',
  'MORVA-WXL-CORONAVIRUS-SLEEP',
  'WXL-PELVIC-DURADU-PROSTATE-CANCER-SEXUAL-DURADU',
];

test('a phone that has the courses for years offers the same parts as a new one', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  assessments.forEach(registerAssessmentType);
  const container = new Container();
  container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
  container.bind(COMMON_TYPES.Clock, Clock.systemUTC());
  setGlobalContainer(container);

  const old = await openStoredDatabase(23, 'courses');
  const RealmProgrammePlan = ids.map((id) => ({ id, parts: '[]', content: '{}' }));
  fill(old, 23, { RealmProgrammePlan });
  old.close();
  const database = await openStoredDatabase(undefined, 'courses');

  const plans = programmePlans.filter(({ programmePlanId: id }) => ids.includes(id));
  expect(plans.length).toBeGreaterThanOrEqual(8);
  for (const { programmePlanId: id, createPlan } of plans) {
    const parts = createPlan().parts.map((part) => ({
      ...part,
      tasks: part.tasks.map((task) =>
        task.id === NEVER_SKIPPED ? { ...task, canBeSkipped: false } : task,
      ),
    }));
    expect(database.object(StoredProgrammePlan, id)?.toDomainObject().parts, id).toEqual(parts);
  }
});
