import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { controlClient, type RemoteControls } from '../controls/controlClient';

const ADDRESSES = /http:\/\/[\d.]+:(\d+) and ws:\/\/[\d.]+:(\d+)/;

/** A stand-in server of one test's own, in its own process. It can be stopped, and started again as it was. */
export class ServerProcess {
  apiPort = 0;
  socketPort = 0;
  readonly dataDir = mkdtempSync(join(tmpdir(), 'ludo-'));
  /** What a clock that is to show the server's time must know. */
  readonly pace: { SPEED: string; SPED_UP_SINCE: string };
  private process: ChildProcess | undefined;

  /** `speed` runs its clock that many times faster than life. */
  constructor(speed = 1) {
    this.pace = { SPEED: String(speed), SPED_UP_SINCE: String(Date.now()) };
  }

  get controls(): RemoteControls {
    return controlClient(`http://127.0.0.1:${this.apiPort}`);
  }

  async start(): Promise<void> {
    const ports = { API_PORT: String(this.apiPort), SOCKET_PORT: String(this.socketPort) };
    const env = {
      ...process.env,
      ...ports,
      ...this.pace,
      DATA_DIR: this.dataDir,
      TEST_CONTROLS: '1',
      SEED: '1',
    };
    // Bundled, it starts in a tenth of the time.
    const { SERVER_BUNDLE } = process.env;
    const script = SERVER_BUNDLE ? [SERVER_BUNDLE] : ['--import', 'tsx', 'standins/server/main.ts'];
    const server = spawn(process.execPath, script, {
      env,
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    this.process = server;
    const [greeting] = await Promise.race([once(server.stdout, 'data'), once(server, 'exit')]);
    const [, apiPort, socketPort] = ADDRESSES.exec(String(greeting)) ?? [];
    if (!apiPort) throw new Error(`The stand-in server did not start: ${greeting}`);
    this.apiPort = Number(apiPort);
    this.socketPort = Number(socketPort);
  }

  async stop(signal?: NodeJS.Signals): Promise<void> {
    if (this.process?.kill(signal)) await once(this.process, 'exit');
    this.process = undefined;
  }

  async dispose(): Promise<void> {
    await this.stop();
    rmSync(this.dataDir, { recursive: true, force: true });
  }
}
