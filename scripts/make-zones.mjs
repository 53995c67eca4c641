// Writes the time zones of the installed date library as one text for each zone. Run it after updating that library.
import { createRequire } from 'node:module';
import { writeFileSync } from 'node:fs';
import path from 'node:path';

const core = path.join(import.meta.dirname, '../packages/modules/core');
const require = createRequire(path.join(core, 'package.json'));
const { ZoneRulesProvider } = require('@js-joda/core');
require('@js-joda/timezone');

const { version, zones, links } = ZoneRulesProvider.getTzdbData();
const data = {
  version,
  zones: Object.fromEntries(zones.map((zone) => [zone.slice(0, zone.indexOf('|')), zone])),
  links: Object.fromEntries(links.map((link) => link.split('|').reverse())),
};
writeFileSync(path.join(core, 'src/dates/zones.json'), `${JSON.stringify(data)}\n`);
