/*
 * Picks a line in the person's language when a message or a match's end calls for one, and sends
 * it after a delay.
 */
import { ChatType } from '@/model/records/chatRecords';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { conversations } from '../features/conversations';
import { matches } from '../match/matches';
import LINES from './lines.json';

const AFTER_MS = { answers: 2.5 * SECOND, afterMatch: 12 * SECOND };

/** The house's hosts answer every message, and write after a match. */
export function hostTalk(server: Server): void {
  const chat = server.use(conversations);

  function write(host: Account, person: Account, kind: keyof typeof LINES, chatType = ChatType.CrushChat): void {
    const line = server.chance.pick(LINES[kind])[person.language ?? 'en'];
    server.after(AFTER_MS[kind], () => chat.sayTo(host, person, line, chatType));
  }

  chat.written.on((person, host, chatType) => {
    // People who have become hosts write their own answers, so only robots pass.
    if (host.robot && host.host) write(host, person, 'answers', chatType);
  });

  server.use(matches).ended.on(({ hostId, people }) => {
    const host = server.accounts.find(hostId);
    // Matches without a host, or with a person as host, end here; nothing is written for them.
    if (!host?.robot) return;
    for (const { account } of people) if (!account.leftAlone) write(host, account, 'afterMatch');
  });
}
