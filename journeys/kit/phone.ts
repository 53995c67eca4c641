import { startClinic, type Clinic } from '@ql/clinic';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';

import { launchBrowser } from './browser';
import { serve } from './site';

const BUILD = process.env.WEB_BUILD ?? 'packages/apps/ql-app/dist/web';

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
  readonly openPhone: () => Promise<Phone>;
  readonly stop: () => Promise<void>;
}

/** The web build, a clinic of its own, and a browser in which the build finds it. */
export async function setUp(): Promise<Surroundings> {
  const clinic = await startClinic();
  const site = await serve(BUILD);
  const clinicPort = new URL(clinic.address('patient')).port;
  const browser = await launchBrowser([
    `--host-resolver-rules=MAP *.localhost:8100 127.0.0.1:${clinicPort}`,
  ]);
  return {
    clinic,
    openPhone: () => openPhone(browser, site.address),
    async stop() {
      await browser.close();
      site.server.close();
      await clinic.stop();
    },
  };
}

/** The same for all tests of a file. */
export function surroundingsOfThisFile() {
  const surroundings: Partial<Surroundings> = {};
  beforeAll(async () => void Object.assign(surroundings, await setUp()));
  afterAll(() => surroundings.stop?.());
  return surroundings as Surroundings;
}
