/**
 * `npm test`: the cheap checks first, stopping at the first that fails.
 * `npm test -- friends`: only the tests that bear this name, headless and in the browser.
 */
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium';
import { giveUp } from './environment';

const CHECKS = ['assets', 'types', 'lint', 'test:headless', 'test:browser'];

const options = { shell: true, env: { ...process.env, CHROMIUM_PATH: findChromium() } };

function findsTests(command: string): boolean {
  const { status, stdout } = spawnSync(command, options);
  return status === 0 && stdout.length > 0;
}

/** Many a name has tests of one kind alone. */
function checksNamed(name: string): string[] {
  const checks = [
    findsTests(`vitest list --filesOnly "${name}"`) ? `test:headless -- "${name}"` : [],
    findsTests(`playwright test --list --grep "${name}"`) ? `test:browser -- --grep "${name}"` : [],
  ].flat();
  return checks.length > 0 ? checks : giveUp(`No test is called "${name}".`);
}

const [name] = process.argv.slice(2);
for (const check of name ? checksNamed(name) : CHECKS) {
  console.log(`\n▶ npm run ${check}`);
  const { status } = spawnSync(`npm run --silent ${check}`, { ...options, stdio: 'inherit' });
  if (status !== 0) giveUp(`\n✖ npm run ${check} failed.`);
}
console.log(`\n✔ All checks passed in ${Math.round(process.uptime())} s.`);
