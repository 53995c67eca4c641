// Writes the time zones of the installed `moment-timezone` as one text for each zone. Run it after updating that library.
import { createRequire } from 'node:module';
import { writeFileSync } from 'node:fs';
import path from 'node:path';

const require = createRequire(import.meta.url);
const { version, zones, links } = require('moment-timezone/data/packed/latest.json');
const data = {
  version,
  zones: Object.fromEntries(zones.map((zone) => [zone.slice(0, zone.indexOf('|')), zone])),
  links: Object.fromEntries(links.map((link) => link.split('|').reverse())),
};
const file = path.join(import.meta.dirname, '../packages/modules/core/src/dates/zones.json');
writeFileSync(file, `${JSON.stringify(data)}\n`);
