import { defineConfig } from '@playwright/test';
import shared from '#/playwright.config';
import { cachePath } from '#/scripts/lib/paths';

export default defineConfig({
  ...shared,
  outputDir: cachePath('soak-results'),
  reporter: [['list'], ['./tally.ts']],
  workers: '100%',
  projects: [
    { name: 'survey', testDir: '.', testMatch: '*.survey.ts' },
    { name: 'soak', testDir: '.' },
  ],
});
