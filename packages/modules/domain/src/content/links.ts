import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';

import { locationToURL, type Location } from './location';
import { isLink, type Article, type Collection, type Link, type Package } from './package';

const plain = ({ packageId, id }: Location) => ({ packageId, id });

/** What a link stands for in the end; a circle of links stands for nothing. */
export function resolveLinkFromPackages(
  link: Link,
  packages: ReadonlyMap<string, Package>,
  reportMissingPackage = true,
): Article | Collection | undefined {
  const followed = new Set<string>();
  let current = link;
  while (!followed.has(locationToURL(current))) {
    followed.add(locationToURL(current));
    const { location, target } = current;
    const report = (problem: string) =>
      reportError(new IllegalStateError(`Link cannot be resolved, ${problem}`), {
        link: { location: plain(location), target: plain(target) },
      });

    const targetPackage = packages.get(target.packageId);
    if (!targetPackage) {
      if (reportMissingPackage) {
        report(`because its target package [${target.packageId}] was not found`);
      }
      return undefined;
    }
    const item = targetPackage.index.find(({ location: { id } }) => id === target.id);
    if (!item) {
      report(`its target [${JSON.stringify(target)}] was not found`);
      return undefined;
    }
    if (!isLink(item)) return item;
    current = item;
  }
  return undefined;
}
