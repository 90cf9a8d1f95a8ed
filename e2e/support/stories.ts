import { test as base, type Page } from '@playwright/test';
import { ServerProcess } from '@standins/server/testing/ServerProcess';
import { storiesOn } from '@tools/gallery/visit';
import { Game } from './Game';

interface Gallery {
  page: Page;
  /** Every story's id. */
  stories: string[];
}

/** All of a worker's tests share one page, where each story takes the place of the last. */
export const test = base.extend<object, { gallery: Gallery }>({
  gallery: [
    async ({ browser }, journey, { project }) => {
      const server = new ServerProcess();
      await server.start();
      const page = await browser.newPage({ viewport: project.use.viewport });
      await new Game(page, server).goto('/gallery.html?still');
      await journey({ page, stories: await storiesOn(page) });
      await page.close();
      await server.dispose();
    },
    { scope: 'worker' },
  ],
});

/** Where the names of the views that its stories showed are left. */
export const VIEWS_FOLDER = 'build/journeys/views';
