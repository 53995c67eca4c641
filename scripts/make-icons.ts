// Draws the launcher icons, the launch picture and the favicon from the logo, and the companion application's icon from its own.
import { launchBrowser } from '../journeys/kit/browser';
import { servePage } from '../journeys/kit/page';

const site = await servePage('scripts/icons-page.tsx');
const browser = await launchBrowser();
const page = await browser.newPage();
await page.goto(site.address);
for (const name of ['icon', 'icon-mark', 'icon-background', 'launch', 'favicon', 'companion']) {
  const path = `packages/apps/ql-app/pictures/${name}.png`;
  await page.locator(`#${name}`).screenshot({ path, omitBackground: true });
}
await browser.close();
site.server.close();
