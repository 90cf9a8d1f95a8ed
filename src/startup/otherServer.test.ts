/** Tests of other files again, with a server that keeps to the tables and writes them in other ways than the stand-in. */

import { describe, vi } from 'vitest';
import type { HttpTransport } from '@/net/http/httpTransport';

/** Numbers as texts, texts of digits as numbers, and no zeros. */
function inOtherWords(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(inOtherWords);
  if (typeof value === 'number') return String(value);
  if (typeof value === 'string') return String(Number.parseInt(value, 10)) === value ? Number(value) : value;
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).filter(([, field]) => field !== 0);
  return Object.fromEntries(fields.map(([name, field]) => [name, inOtherWords(field)]));
}

vi.mock(import('@standins/server/transports/inProcess'), async (load) => {
  const { InProcessNetwork } = await load();
  class OtherNetwork extends InProcessNetwork {
    constructor(...wiring: ConstructorParameters<typeof InProcessNetwork>) {
      super(...wiring);
      const plain = this.http;
      const http: HttpTransport = async (call) => {
        const { status, body } = await plain(call);
        return { status, body: typeof body === 'string' ? JSON.stringify(inOtherWords(JSON.parse(body))) : body };
      };
      Object.assign(this, { http });
    }
  }
  return { InProcessNetwork: OtherNetwork };
});

/** The schema has the ids as integers that need not be texts. */
const FREE_IDS = /((user|apply|message|dispatch|gift|conversation)Id) string/gi;
vi.mock(import('@/net/proto/ludo.fields'), async (load) => {
  const { FIELDS, ...rest } = await load();
  const rows = Object.entries(FIELDS).map(([name, row]) => [name, row.replace(FREE_IDS, '$1 int64')]);
  return { ...rest, FIELDS: Object.fromEntries(rows) };
});

// Each in a suite of its own, for its hooks.
describe("a host's wishes", async () => void (await import('@/social/hosts/wish/wish.test')));
describe('messages', async () => void (await import('@/social/chat/lastingMessages.test')));
describe('the dice game', async () => void (await import('@/rewards/dice/diceGame.test')));
describe('what the hall recommends', async () => void (await import('@/hall/recommend/recommend.test')));
describe('the first days', async () => void (await import('./firstDays.test')));
