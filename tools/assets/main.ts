/** `npm run assets` */
import { buildAssets } from './buildAssets';

try {
  const count = await buildAssets();
  console.log(`${count} assets are in build/assets (${process.uptime().toFixed(1)} s).`);
} catch (error) {
  // A plain Error prints its message alone; other kinds, such as a TypeError, print with their
  // stack.
  console.error(error instanceof Error && error.name === 'Error' ? error.message : error);
  process.exit(1);
}
