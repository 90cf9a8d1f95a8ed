/*
 * Handles the way from missing fragments to a finished item: buying them, earning one with a
 * video, and building. The helpers stack their refusals: `builtItem` wants an item made of
 * fragments, `lockedItem` one not yet owned, and `unfinishedItem` one that still lacks the number
 * wanted. The wallet then takes what is due and grants the result. Building also acknowledges the
 * item's red dots and answers with the fresh list of its class.
 */
import { collectionOf } from '@/model/redDots/records';
import { PROPS, rowOf } from '@/model/tables/shipped';
import { currencyOf, ExchangeType } from '@/rewards/collection/itemTerms';
import type { Account } from '../../core/Accounts';
import { integer, positive } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import { item, money } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { AdClass, claims } from '../claims';
import { redPoints } from '../hall/redPoints';
import { collection } from './collection';

const VIDEOS_PER_DAY = 5;

/** The table's row of an item that is built from fragments. */
export function builtItem(propId: number | undefined) {
  const row = rowOf(PROPS, propId);
  return row?.fragments ? row : refuse('This item has no fragments.');
}

/** How a player comes by an item's missing fragments, and builds it from them. Requests name the item. */
export function unlocking(server: Server): void {
  const { api, wallet } = server;
  const { listOf } = server.use(collection);
  const { acknowledged } = server.use(redPoints);
  const today = server.dailyState('fragmentVideos', () => ({ watched: 0 }));

  function lockedItem(account: Account, propId: number) {
    const row = builtItem(propId);
    return wallet.owns(account, propId) ? refuse('You already own this item.') : row;
  }

  /** For so many fragments of it, which must all be missing. */
  function unfinishedItem(account: Account, propId: number, wanted: number) {
    const row = lockedItem(account, propId);
    const missing = row.fragments - wallet.count(account, row.subId);
    // With two of six fragments, four are missing: a wish for four passes, one for five is
    // refused.
    return wanted > missing ? refuse('You do not need that many fragments.') : row;
  }

  api.route('/user/backpack/synthesis', { propId: integer }, ({ account, body: { propId } }) => {
    const { subId, fragments, propType } = lockedItem(account, propId);
    // Having too few fragments is left to the wallet to refuse, so spending must come before the
    // grant.
    wallet.spend(account, item(subId, fragments));
    wallet.grant(account, item(propId));
    // Whoever has just built it is looking at it.
    const kind = collectionOf(propType)?.wireName;
    // One signal for the item and one for its collection, so that neither keeps a dot for what was
    // just built.
    for (const module of [String(propId), `collection.${kind}`]) acknowledged.emit(account, module, kind);
    return listOf(account, propType);
  });

  api.route('/user/backpack/buyFragment', { propId: integer, buyNum: positive }, ({ account, body }) => {
    const { subId, subExchangeType, fragmentValue } = unfinishedItem(account, body.propId, body.buyNum);
    // An exchange type that is no currency, such as a video, ends here.
    const currency = currencyOf(subExchangeType) ?? refuse('These fragments are not for sale.');
    wallet.spend(account, money(currency, body.buyNum * fragmentValue));
    wallet.grant(account, item(subId, body.buyNum));
  });

  // A report without an item becomes item 0, which `builtItem` refuses.
  server.use(claims).ads.set(AdClass.Fragment, (account, { propId = 0 }) => {
    const { subId, subExchangeType } = unfinishedItem(account, propId, 1);
    if (subExchangeType !== ExchangeType.Advertisement) refuse('There is no reward for this video.');
    if (today(account).watched >= VIDEOS_PER_DAY) refuse('There are no more free fragments today.');
    // Counted only after the checks, so a refused video does not use up one of the five.
    today(account).watched++;
    wallet.grant(account, item(subId));
    return {};
  });
}
