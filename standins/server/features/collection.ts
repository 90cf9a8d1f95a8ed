/*
 * Serves a player's collectibles by class and lets items be worn. The shipped table says which
 * class an item belongs to, `SLOTS` which equipment field that class fills, and the wallet what is
 * owned. Listing and wearing both go through `slotOf`, so a class without a slot is refused in
 * either.
 */
import { createHash } from 'node:crypto';
import { CollectType } from '@/model/EnumLocator';
import { PROPS, rowOf } from '@/model/tables/shipped';
import type { HonorListData } from '@/net/api/backpack';
import type { Account } from '../core/Accounts';
import { integer } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';

const SLOTS = new Map<number | undefined, keyof Account['equipment']>([
  [CollectType.Frame, 'frame'],
  [CollectType.Dice, 'dice'],
  [CollectType.Board, 'board'],
  [CollectType.Token, 'token'],
  [CollectType.Avatar, 'avatar'],
]);
/** Worn as an avatar, this stands for the account's own photo. */
const OWN_PHOTO = 0;

/** A player's collectibles: what is owned of each class, and what is worn. */
export function collection({ api, wallet }: Server): void {
  // An item that the table does not know arrives as undefined and is refused here as well.
  const slotOf = (propClass: number | undefined) => SLOTS.get(propClass) ?? refuse('There is no such collection.');

  function listOf(account: Account, propClass: number): HonorListData {
    const worn = account.equipment[slotOf(propClass)];
    const items = Object.entries(PROPS).filter(([, { propType }]) => propType === propClass);
    // What is worn is listed even when the wallet holds none of it.
    const userHonor = items
      .map(([id]) => ({ propId: Number(id), isWear: Number(id) === worn }))
      .filter(({ propId, isWear }) => isWear || wallet.owns(account, propId));
    const counts = items.map(([, { subId }]) => [subId, wallet.count(account, subId)]);
    // Fragments that the player has none of are left out, so an empty object means no fragments of
    // this class.
    const fragment = Object.fromEntries(counts.filter(([, count]) => count));
    // A digest of the list changes exactly when the list does, whichever feature changed it.
    const version = createHash('sha1')
      .update(JSON.stringify([userHonor, fragment]))
      .digest('hex');
    return { version, userHonor, fragment };
  }

  api.route('/user/backpack/listHonor', { propClass: integer }, ({ account, body }) => listOf(account, body.propClass));

  api.route('/user/backpack/getProp', { propId: integer }, ({ account, body }) => ({
    propNum: wallet.count(account, body.propId),
  }));

  api.route('/user/backpack/equipHonor', { propId: integer }, ({ account, body: { propId } }) => {
    // The own photo is treated as an avatar without asking the table.
    const slot = slotOf(propId === OWN_PHOTO ? CollectType.Avatar : rowOf(PROPS, propId)?.propType);
    if (slot !== 'avatar' && !wallet.owns(account, propId)) refuse('You do not own this item yet.');
    account.equipment[slot] = propId;
    return null;
  });
}
