import { strToU8, zipSync, type Zippable } from 'fflate';

import { drawLandscape } from './pictures';

interface Behaviours {
  summarisable?: { title?: string; subtitle?: string };
  expandable?: { startsExpanded?: boolean };
  suggestGoal?: { title: string; tasks?: { title: string }[] };
  relatedAssessments?: Record<string, { score: ScoreRange }>;
}

interface ScoreRange {
  none?: boolean;
  minimum?: { inclusive?: number; exclusive?: number };
  maximum?: { inclusive?: number; exclusive?: number };
}

export interface Section {
  id: string;
  title?: string;
  html: string;
  subsections?: readonly Section[];
  behaviours?: Behaviours;
}

export interface Article {
  id: string;
  title: string;
  subtitle?: string;
  sections: readonly Section[];
  behaviours?: Behaviours;
  pictures?: readonly ('leadImage' | 'thumbnail')[];
}

interface Collection {
  id: string;
  title: string;
  subtitle?: string;
  /** Ids of articles, links and collections, in the order shown. */
  contents: readonly string[];
  pictures?: Article['pictures'];
}

interface Link {
  id: string;
  target: { packageId: string; id: string };
}

export interface Package {
  id: string;
  version: number;
  title: string;
  subtitle?: string;
  contents: readonly string[];
  articles: readonly Article[];
  collections?: readonly Collection[];
  links?: readonly Link[];
  withoutLeadImage?: true;
}

const json = (value: object) => strToU8(JSON.stringify(value, null, 2));

const picture = (name: string) => drawLandscape(name, 642, 307);

function sectionFolders({ html, subsections = [], ...section }: Section): Zippable {
  const manifest = { ...section, subsections: subsections.map(({ id }) => id) };
  return Object.assign(
    { [section.id]: { 'Section.json': json(manifest), 'content.html': strToU8(html) } },
    ...subsections.map(sectionFolders),
  );
}

function pictureFiles(id: string, pictures: Article['pictures'] = []): Zippable {
  if (pictures.length === 0) return {};
  const drawn = picture(id);
  return Object.fromEntries(pictures.map((name) => [`${name}.png`, drawn]));
}

function articleFolders({ sections, pictures, ...article }: Article): Zippable {
  const manifest = { ...article, type: 'article', sections: sections.map(({ id }) => id) };
  return Object.assign(
    { [article.id]: { 'Article.json': json(manifest), ...pictureFiles(article.id, pictures) } },
    ...sections.map(sectionFolders),
  );
}

export function zipPackage({
  articles,
  collections = [],
  links = [],
  withoutLeadImage,
  ...manifest
}: Package): Uint8Array {
  return zipSync(
    Object.assign(
      {
        'Package.json': json(manifest),
        // A package that the library leaves out shows none.
        ...(manifest.contents.length > 0 && {
          ...(!withoutLeadImage && { 'leadImage.png': picture(manifest.id) }),
          images: { 'picture.png': picture(`${manifest.id}/picture`) },
        }),
      },
      ...articles.map(articleFolders),
      ...collections.map(({ pictures, ...collection }) => ({
        [collection.id]: {
          'Collection.json': json(collection),
          ...pictureFiles(collection.id, pictures),
        },
      })),
      ...links.map((link) => ({ [link.id]: { 'Link.json': json(link) } })),
    ),
    // Nothing is far away here: squeezing takes longer than sending.
    { level: 0 },
  );
}
