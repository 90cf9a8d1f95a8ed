import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { id, oneOf } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { matchmaking } from './matchmaking';

const [REJECT, ACCEPT] = [0, 1];

interface Order {
  entranceId: string;
  /** The player who asks, if it is not the server's own idea. */
  fromUserId?: string;
  answered(accepted: boolean): void;
}

/** Matches that are put to a player, who accepts or rejects them in a dialog. A newer one replaces the older. */
export function dispatch(server: Server) {
  const { search } = server.use(matchmaking);
  const open = new Map<Account, Order & { dispatchId: string }>();
  let lastId = 0;

  /** Gives the way to withdraw the order. */
  function put(account: Account, order: Order): () => void {
    const { entranceId, fromUserId } = order;
    const dispatchId = String(++lastId);
    open.set(account, { ...order, dispatchId });
    // The client tells of a rejection only for this type.
    server.sockets.push(account, MsgId.DispatchOrderPushNotify, {
      dispatchId,
      entranceId,
      fromUserId,
      dispatchType: 0,
    });
    return () => open.get(account)?.dispatchId === dispatchId && open.delete(account);
  }

  /** Accepting starts a search for the table. */
  function propose(account: Account, entranceId: string): void {
    put(account, { entranceId, answered: (accepted) => accepted && search(account, entranceId) });
  }

  function answer(account: Account, dispatchId: string, accepted: boolean): void {
    const order = open.get(account);
    if (order?.dispatchId !== dispatchId) refuse('This invitation has expired.');
    open.delete(account);
    order.answered(accepted);
  }

  server.api.route(
    '/game/handleDispatchOrder',
    { action: oneOf(REJECT, ACCEPT), dispatchId: id },
    ({ account, body }) => answer(account, body.dispatchId, body.action === ACCEPT),
  );
  server.api.route('/game/acceptMatch', { dispatchId: id }, ({ account, body }) =>
    answer(account, body.dispatchId, true),
  );

  return { put, propose };
}
