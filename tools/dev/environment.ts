import { existsSync } from 'node:fs';
import { createServer } from 'node:net';

export const LOOPBACK = '127.0.0.1';

if (existsSync('.env.local')) process.loadEnvFile('.env.local');

/** Ends the command with one line for the person who ran it. */
export function giveUp(message: string): never {
  console.error(message);
  process.exit(1);
}

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(port, LOOPBACK, () => probe.close(() => resolve(true)));
  });

/** The port that a setting names, once it is known to be free. */
export async function portSetting(name: string, fallback: number): Promise<number> {
  const port = Number(process.env[name] || fallback);
  if (!Number.isInteger(port) || port < 1 || port > 65535)
    giveUp(`${name} must be a port number, not "${process.env[name]}".`);
  if (!(await isFree(port))) giveUp(`Port ${port} is taken. Stop what uses it, or set ${name} to another.`);
  return port;
}
