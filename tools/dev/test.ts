/** `npm test`: the cheap checks first, stopping at the first that fails. */
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium';
import { giveUp } from './environment';

const CHECKS = ['assets', 'types', 'lint', 'test:headless', 'test:browser'];

const env = { ...process.env, CHROMIUM_PATH: findChromium() };

for (const check of CHECKS) {
  console.log(`\n▶ npm run ${check}`);
  const { status } = spawnSync(`npm run --silent ${check}`, { stdio: 'inherit', shell: true, env });
  if (status !== 0) giveUp(`\n✖ npm run ${check} failed.`);
}
console.log(`\n✔ All checks passed in ${Math.round(process.uptime())} s.`);
