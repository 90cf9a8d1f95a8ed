import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { id, oneOf } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { matchmaking } from './matchmaking';

const [REJECT, ACCEPT] = [0, 1];

/** Matches that the server proposes to a player. Accepting one starts a search for its table. */
export function dispatch(server: Server) {
  const { search } = server.use(matchmaking);
  const open = new Map<Account, { dispatchId: string; entranceId: string }>();
  let lastId = 0;

  function propose(account: Account, entranceId: string): void {
    const order = { dispatchId: String(++lastId), entranceId };
    open.set(account, order);
    server.sockets.push(account, MsgId.DispatchOrderPushNotify, { ...order, dispatchType: 0 });
  }

  server.api.route(
    '/game/handleDispatchOrder',
    { action: oneOf(REJECT, ACCEPT), dispatchId: id },
    ({ account, body }) => {
      const order = open.get(account);
      if (order?.dispatchId !== body.dispatchId) refuse('This invitation has expired.');
      open.delete(account);
      if (body.action === ACCEPT) search(account, order.entranceId);
    },
  );

  return { propose };
}
