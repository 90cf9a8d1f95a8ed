import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { PROJECT_ROOT } from './files';

/** Builds the assets in a process of its own, which sees every source as it is now and prints its own faults. */
export async function buildAssetsApart(): Promise<boolean> {
  const build = spawn(process.execPath, ['--import', 'tsx', 'tools/assets/main.ts'], {
    cwd: PROJECT_ROOT,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const [status] = await once(build, 'exit');
  return status === 0;
}
