import * as v from 'valibot';

import { getMandatoryValueFromJson, record, type JsonRecord } from './json';

/** The path of every href with this relation. */
export const hrefsOf = (rel: string) => `$.links[?(@.rel=='${rel}')].href`;

/** A document holds the resources that it links to, by their hrefs. */
export const embeddedResource = (document: unknown, href: string): JsonRecord =>
  getMandatoryValueFromJson({ json: document, path: `$.embedded[${href}]`, kind: record });

export function linkedResource(document: unknown, from: unknown, rel: string): JsonRecord {
  const href = getMandatoryValueFromJson({ json: from, path: hrefsOf(rel), kind: v.string() });
  return embeddedResource(document, href);
}
