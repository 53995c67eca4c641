import '@js-joda/timezone/dist/js-joda-timezone-empty.esm.js';
import { ZoneRulesProvider } from '@js-joda/core';

import zoneData from './zones.json';

interface ZoneData {
  readonly version: string;
  readonly zones: Readonly<Record<string, string>>;
  readonly links: Readonly<Record<string, string>>;
}

interface LoadableProvider {
  getRules: typeof ZoneRulesProvider.getRules;
  getAvailableZoneIds: typeof ZoneRulesProvider.getAvailableZoneIds;
  loadTzdbData(data: { version: string; zones: string[]; links: string[] }): void;
}

// Unpacking all zones takes a third of a second: each is unpacked when it is first asked for.
function loadZonesAtFirstUse({ version, zones, links }: ZoneData, provider: LoadableProvider) {
  const { getRules } = provider;
  const loaded = new Set<string>();
  let names: string[] | undefined;

  // Parsing a text with a zone looks its name up in this list.
  provider.getAvailableZoneIds = () => (names ??= [...Object.keys(zones), ...Object.keys(links)]);

  provider.getRules = (zoneId) => {
    if (!loaded.has(zoneId)) {
      loaded.add(zoneId);
      const target = links[zoneId] ?? zoneId;
      const zone = zones[target];
      if (zone) {
        const link = target === zoneId ? [] : [`${target}|${zoneId}`];
        provider.loadTzdbData({ version, zones: [zone], links: link });
      }
    }
    return getRules(zoneId);
  };
}

loadZonesAtFirstUse(zoneData, ZoneRulesProvider as unknown as LoadableProvider);
