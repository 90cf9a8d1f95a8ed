import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll } from 'vitest';
import { replaceServer, type Session } from '@/startup/testing/launchClient';
import type { Round } from './rounds';

// A message that is still on its way when a round ends reaches its server during the next, so the disks outlive both.
const DISKS = mkdtempSync(join(tmpdir(), 'ludo-soak-'));
afterAll(() => rmSync(DISKS, { recursive: true }));

/** The disk of a stand-in that can be killed between any two of its tasks, and started again on what it had saved. */
export class MortalServer {
  private lives = 0;

  constructor(private readonly round: Round) {}

  /** Each life has its own, so that nothing which a dead server still writes can reach the next. */
  get dataDir(): string {
    return join(DISKS, `${this.round.index}-${this.lives}`);
  }

  /** The session goes on with the new server. */
  killAndRestart(session: Session): void {
    const { dataDir: last } = this;
    const { latencyMs } = session.network;
    this.lives++;
    cpSync(last, this.dataDir, { recursive: true });
    session.network.setReachable(false);
    Object.assign(session, replaceServer(this.dataDir));
    session.network.latencyMs = latencyMs;
    session.controls.seed(this.round.seed + this.lives);
  }
}
