import { defineConfig } from '@playwright/test';
import shared from '#/playwright.config';
import { cachePath } from '#/scripts/lib/paths';

export default defineConfig({
  ...shared,
  outputDir: cachePath('soak-results'),
  reporter: [['list'], ['./tally.ts']],
  projects: [{ name: 'soak', testDir: '.' }],
});
