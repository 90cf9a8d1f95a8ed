import { Logger } from '@/framework/log/Logger';
import { messageName } from '../proto/messages';

const SECRET_FIELDS = new Set(['imToken']);

function printable(key: string, value: unknown): unknown {
  if (SECRET_FIELDS.has(key)) return '***';
  return value instanceof Uint8Array ? `${value.length} bytes` : value;
}

/** Logs a decoded message without the secrets that it may carry. */
export function logMessage(stage: string, cmd: number, resp: object | undefined): void {
  Logger.logNet(JSON.stringify(resp, printable), `${stage} ${messageName(cmd)} (${cmd}) `);
}
