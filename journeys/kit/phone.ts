import { startClinic, type Clinic } from '@ql/clinic';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, inject } from 'vitest';

import { launchBrowserFor } from './browser';
import { notePresses } from './patient';
import { serve } from './site';

const BUILD = process.env.WEB_BUILD ?? 'packages/apps/ql-app/dist/web';

const serveBuild = () => serve(BUILD);

/** Lies beside the build that patients get, and has the gallery too. */
export const serveDevelopmentBuild = () => serve(`${BUILD}-dev`);

export interface Phone {
  readonly page: Page;
  readonly context: BrowserContext;
  /** Warnings and errors of the console, and requests to other machines. */
  readonly complaints: string[];
}

const ourOwn = /^(?:https?:\/\/(?:[\w.-]+\.)?localhost[:/]|data:|blob:)/;

/** A phone with nothing on it yet. */
async function openPhone(browser: Browser, address: string): Promise<Phone> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  context.setDefaultTimeout(inject('patience'));
  await notePresses(context);
  const complaints: string[] = [];
  context.on('page', (page) => {
    page.on('console', (message) => {
      if (['warning', 'error'].includes(message.type())) complaints.push(message.text());
    });
    page.on('pageerror', (error) => complaints.push(error.message));
    page.on('request', (request) => {
      if (!ourOwn.test(request.url())) complaints.push(`Request to ${request.url()}`);
    });
  });
  const page = await context.newPage();
  await page.goto(address);
  return { page, context, complaints };
}

export interface Surroundings {
  readonly clinic: Clinic;
  readonly openPhone: (path?: string) => Promise<Phone>;
  /** Takes the phones away, and the clinic back to the samples. */
  readonly clear: () => Promise<void>;
  readonly stop: () => Promise<void>;
}

/** Half of a journey would be spent waiting for pages that glide into view. */
type Scrolling = 'smooth' | 'at once';

/** A site, a clinic of its own, and a browser in which the site finds it. */
async function setUp(
  serveSite = serveBuild,
  scrolling: Scrolling = 'at once',
): Promise<Surroundings> {
  const clinic = await startClinic();
  const site = await serveSite();
  const browser = await launchBrowserFor(
    clinic,
    `--${scrolling === 'smooth' ? 'enable' : 'disable'}-smooth-scrolling`,
  );
  return {
    clinic,
    openPhone: (path = '/') => openPhone(browser, site.address + path),
    async clear() {
      await Promise.all(browser.contexts().map((context) => context.close()));
      clinic.reset();
    },
    async stop() {
      await browser.close();
      site.server.close();
      await clinic.stop();
    },
  };
}

/** The same for all tests of a file. Each of them, and each further try of one, begins anew. */
export function surroundingsOfThisFile(serveSite = serveBuild, scrolling?: Scrolling) {
  const surroundings: Partial<Surroundings> = {};
  beforeAll(async () => void Object.assign(surroundings, await setUp(serveSite, scrolling)));
  beforeEach(() => surroundings.clear?.());
  afterAll(() => surroundings.stop?.());
  return surroundings as Surroundings;
}
