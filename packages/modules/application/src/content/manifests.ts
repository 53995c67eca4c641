import { files } from '@ql/platform/files';
import * as v from 'valibot';

const ids = v.array(v.string());

const scoreLimit = v.object({
  inclusive: v.optional(v.number()),
  exclusive: v.optional(v.number()),
});

const behaviours = v.object({
  /** What lists show in place of the item's own title and subtitle. */
  summarisable: v.optional(
    v.object({ title: v.optional(v.string()), subtitle: v.optional(v.string()) }),
  ),
  expandable: v.optional(v.object({ startsExpanded: v.optional(v.boolean(), false) })),
  suggestGoal: v.optional(
    v.object({
      title: v.string(),
      tasks: v.optional(v.array(v.object({ title: v.string() }))),
    }),
  ),
  /** By the key of the questionnaire after which the article is offered. */
  relatedAssessments: v.optional(
    v.record(
      v.string(),
      v.object({
        score: v.optional(
          v.object({
            none: v.optional(v.boolean()),
            minimum: v.optional(scoreLimit),
            maximum: v.optional(scoreLimit),
          }),
        ),
      }),
    ),
  ),
});

export type Behaviours = v.InferOutput<typeof behaviours>;

const titled = { id: v.string(), title: v.string(), subtitle: v.optional(v.string()) };

const packageManifest = v.object({ ...titled, version: v.number(), contents: ids });

/** By the file that holds them; where a folder has several, the first counts. */
const itemManifests = {
  'Article.json': v.object({
    ...titled,
    type: v.string(),
    sections: ids,
    behaviours: v.optional(behaviours),
  }),
  'Collection.json': v.object({ ...titled, contents: ids, behaviours: v.optional(behaviours) }),
  'Section.json': v.object({
    id: v.string(),
    title: v.optional(v.string()),
    subsections: v.optional(ids, []),
    behaviours: v.optional(behaviours),
  }),
  'Link.json': v.object({
    id: v.string(),
    target: v.object({ packageId: v.string(), id: v.string() }),
  }),
};

type ManifestOf<Name extends keyof typeof itemManifests> = v.InferOutput<
  (typeof itemManifests)[Name]
>;
export type ArticleManifest = ManifestOf<'Article.json'>;
export type CollectionManifest = ManifestOf<'Collection.json'>;
export type SectionManifest = ManifestOf<'Section.json'>;
export type LinkManifest = ManifestOf<'Link.json'>;
export type ItemManifest = ManifestOf<keyof typeof itemManifests>;

const read = async <Form extends v.GenericSchema>(form: Form, path: string) =>
  v.parse(form, JSON.parse(await files.readText(path)));

export const getPackageManifest = (folder: string) =>
  read(packageManifest, `${folder}/Package.json`);

/** Nothing for a folder that holds no item. */
export async function getManifest(folder: string): Promise<ItemManifest | undefined> {
  for (const [name, form] of Object.entries(itemManifests)) {
    const path = `${folder}/${name}`;
    if (await files.find(path)) return read(form, path);
  }
  return undefined;
}
