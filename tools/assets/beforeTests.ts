import { execFileSync } from 'node:child_process';
import { PROJECT_ROOT } from './files';

/** Tests load the real assets. A process of its own builds them, far faster than the test runner's imports would. */
export default function buildAssetsBeforeTests(): void {
  execFileSync(process.execPath, ['--import', 'tsx', 'tools/assets/main.ts'], {
    cwd: PROJECT_ROOT,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
