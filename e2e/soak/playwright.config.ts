import { defineConfig } from '@playwright/test';
import shared from '#/playwright.config';
import { cachePath } from '#/scripts/lib/paths';

export default defineConfig({
  ...shared,
  outputDir: cachePath('soak-results'),
  reporter: [['list'], ['./tally.ts']],
  // More workers than cores, since a test spends part of its time waiting for the page to rest.
  workers: process.env.WORKERS ? shared.workers : '125%',
  projects: [
    { name: 'survey', testDir: '.', testMatch: '*.survey.ts' },
    { name: 'soak', testDir: '.' },
  ],
});
