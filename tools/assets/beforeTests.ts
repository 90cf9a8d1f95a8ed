import { buildAssetsApart } from './buildApart';

/** Tests load the real assets. A process of its own builds them, far faster than the test runner's imports would. */
export default async function buildAssetsBeforeTests(): Promise<void> {
  if (!(await buildAssetsApart())) throw new Error('The assets could not be built.');
}
