/*
 * Gathers the red marks that other features register and sends them in one reply. Features put
 * counters and item lists into the two maps, listen for acknowledgements, and call `changed` when
 * a count may differ. No counts are stored here: each request asks the registered functions
 * afresh.
 */
import type { RedPoints } from '@/model/redDots/marks';
import { type ItemListName, RedMarks } from '@/model/redDots/records';
import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../../core/Accounts';
import { optional, text } from '../../core/checks';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';

/** The marks of things that wait for a player. Each feature counts its own. */
export function redPoints({ api, sockets }: Server) {
  const marks = new Map<keyof RedMarks, (account: Account) => number>();
  const markedItems = new Map<ItemListName, (account: Account) => string[]>();
  const acknowledged = new Signal<[account: Account, module: string, collectionType: string | undefined]>();

  api.route('/index/redPoint', {}, ({ account }) => {
    // A new object for each request, so one player's counts cannot show up in another's reply.
    // Marks without a counter keep the class's defaults.
    const reply = new RedMarks();
    for (const [name, count] of marks) {
      const remainTimes = count(account);
      Object.assign(reply[name], { remain: remainTimes > 0, remainTimes });
    }
    const lists: RedPoints = {};
    for (const [name, itemsOf] of markedItems) {
      lists[name] = itemsOf(account).map((module) => ({ module, remain: true, remainTimes: 1 }));
    }
    return { ...reply, ...lists };
  });

  // Listeners all hear each acknowledgement and must pick out their own by module and collection
  // type.
  api.route('/index/redPointAck', { module: text, collectionType: optional(text) }, ({ account, body }) =>
    acknowledged.emit(account, body.module, body.collectionType),
  );

  /** Has the client read its marks again. */
  const changed = (account: Account) => sockets.push(account, MsgId.RedPointMsgNotify, {});

  return { marks, markedItems, acknowledged, changed };
}
