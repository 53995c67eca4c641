import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';

import { launchBrowser } from './browser';
import { serve } from './site';

export interface Phone {
  readonly page: Page;
  /** Warnings and errors of the console, and requests to other machines. */
  readonly complaints: readonly string[];
}

async function openPhone(browser: Browser, address: string): Promise<Phone> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const complaints: string[] = [];
  page.on('console', (message) => {
    if (['warning', 'error'].includes(message.type())) complaints.push(message.text());
  });
  page.on('pageerror', (error) => complaints.push(error.message));
  page.on('request', (request) => {
    if (!/^(?:https?:\/\/(?:[\w.-]+\.)?localhost[:/]|data:|blob:)/.test(request.url())) {
      complaints.push(`Request to ${request.url()}`);
    }
  });
  await page.goto(address);
  return { page, complaints };
}

/** Serves the web build for the tests of a file; what it returns opens it on a new phone. */
export function phonesOfThisFile() {
  let browser: Browser;
  let site: Awaited<ReturnType<typeof serve>>;

  beforeAll(async () => {
    site = await serve('packages/apps/ql-app/dist/web');
    browser = await launchBrowser();
  });

  afterAll(async () => {
    await browser.close();
    site.server.close();
  });

  return () => openPhone(browser, site.address);
}
