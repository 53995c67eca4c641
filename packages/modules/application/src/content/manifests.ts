import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { files } from '@ql/platform/files';
import * as v from 'valibot';

const ids = v.array(v.string());

const scoreLimit = v.object({
  inclusive: v.optional(v.number()),
  exclusive: v.optional(v.number()),
});

/** What can't be understood counts as absent. */
const orAbsent = <Form extends v.GenericSchema>(form: Form) =>
  v.fallback(v.optional(form), undefined);

const behaviours = v.object({
  /** What lists show in place of the item's own title and subtitle. */
  summarisable: orAbsent(
    v.object({ title: v.optional(v.string()), subtitle: v.optional(v.string()) }),
  ),
  expandable: orAbsent(v.object({ startsExpanded: v.optional(v.boolean(), false) })),
  suggestGoal: orAbsent(
    v.object({
      title: v.string(),
      tasks: v.optional(v.array(v.object({ title: v.string() }))),
    }),
  ),
  /** By the key of the questionnaire after which the article is offered. */
  relatedAssessments: orAbsent(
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
    type: v.optional(v.string()),
    sections: ids,
    behaviours: orAbsent(behaviours),
  }),
  'Collection.json': v.object({ ...titled, contents: ids, behaviours: orAbsent(behaviours) }),
  'Section.json': v.object({
    id: v.string(),
    title: v.optional(v.string()),
    subsections: v.optional(ids, []),
    behaviours: orAbsent(behaviours),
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

/** Authors' tools write null for what is absent. */
const withoutNull = (_: string, value: unknown) => value ?? undefined;

async function read<Form extends v.GenericSchema>(form: Form, path: string) {
  const text = await files.readText(path);
  try {
    return v.parse(form, JSON.parse(text, withoutNull));
  } catch (error) {
    const file = path.split('/').slice(-2).join('/');
    throw new IllegalStateError(`${file} is no manifest: ${ensureIsError(error).message}`);
  }
}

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
