import { ifReadable, readable } from '@ql/core/reporting';
import { locationFromURL, locationToURL, type Location } from '@ql/domain/content';

import type { View } from '../database/database';
import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeJson, changeTasks } from './steps';
import { schemaVersion34 } from './version-34';

export const schemaVersion35 = next(schemaVersion34, {});

// The content about breathing pattern disorder moves to a package of its own.
const BEFORE = 'ql-cv-cr';
const AFTER = 'ql-bpd-programmes';

const ofPlans = {
  id: {
    in: [
      'CORONAVIRUS-BPD-INTRODUCTION',
      'CORONAVIRUS-BPD-BREATHING-EXERCISES',
      'CORONAVIRUS-BPD-LIFESTYLE-MANAGEMENT',
    ],
  },
};

const itemIds = [
  'article-please-complete-the-bpd-breathing-pattern-disorder-programmes',
  'collection-bpd',
  'collection-bpd-exercises',
  'collection-bpd-selfassessment',
];

interface Task {
  readonly article?: Location;
}

interface Part {
  readonly tasks?: readonly Task[];
}

function movePlans(now: Migration) {
  changeTasks(
    now,
    (task: Task) =>
      task.article?.packageId === BEFORE
        ? { ...task, article: { ...task.article, packageId: AFTER } }
        : task,
    ofPlans,
  );
}

interface ReadingList {
  readonly content?: readonly { readonly location: Location }[];
}

function moveReadingLists(now: Migration) {
  changeJson(
    now,
    'RealmMessageAttachment',
    'json',
    (list: ReadingList) => ({
      ...list,
      content: list.content?.map((item) =>
        item.location.packageId === BEFORE && itemIds.includes(item.location.id)
          ? { ...item, location: { ...item.location, packageId: AFTER } }
          : item,
      ),
    }),
    { type: 'READING-LIST' },
  );
}

interface Bookmark {
  readonly contentIdentity: { readonly locationUrl: string };
}

function moveBookmarks(old: View, now: Migration) {
  const plans = old.objects<{ id: string; parts: string }>('RealmProgrammePlan', {
    where: ofPlans,
  });
  const articleIds = readable(plans, ({ parts }): readonly Part[] => JSON.parse(parts))
    .flat()
    .flatMap(({ tasks = [] }) => tasks)
    .flatMap(({ article }) => (article?.packageId === BEFORE ? article.id : []));
  const moved = new Set([...itemIds, ...articleIds]);
  for (const bookmark of now.objects<Bookmark>('RealmBookmark')) {
    const { contentIdentity } = bookmark;
    const location = ifReadable(bookmark, () => locationFromURL(contentIdentity.locationUrl));
    if (location?.packageId !== BEFORE || !moved.has(location.id)) continue;
    const locationUrl = locationToURL({ ...location, packageId: AFTER });
    now.update(bookmark, {
      contentIdentity: { ...contentIdentity, locationUrl },
      packageVersionWhenBookmarked: 1,
    });
  }
}

export const schemaVersion35MigrationFunction: MigrationFunction = (old, now) => {
  movePlans(now);
  moveReadingLists(now);
  moveBookmarks(old, now);
};
