import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

function isRunning(processId: number): boolean {
  try {
    return process.kill(processId, 0);
  } catch (error) {
    return error instanceof Error && 'code' in error && error.code === 'EPERM';
  }
}

/** The process that the lock names, unless it has ended without letting go. */
function holderOf(lock: string): number | undefined {
  const holder = Number(readFileSync(lock, 'utf8'));
  return holder > 0 && holder !== process.pid && isRunning(holder) ? holder : undefined;
}

/**
 * Two servers on one folder would each write over what the other has saved, so this throws while another process has it.
 * Gives the way to let go.
 */
export function lockFolder(directory: string): () => void {
  const lock = join(resolve(directory), 'server.lock');
  const letGo = () => rmSync(lock, { force: true });
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
  } catch {
    const holder = holderOf(lock);
    if (holder)
      throw new Error(
        `${resolve(directory)} is in use by another server, process ${holder}. Stop that one, or set DATA_DIR to ` +
          `another folder. If process ${holder} is no such server, delete ${lock}.`,
      );
    writeFileSync(lock, String(process.pid));
  }
  return letGo;
}
