import { CollectType } from '@/model/EnumLocator';
import { PROPS, rowOf } from '@/model/tables/shipped';
import type { HonorListData } from '@/net/api/backpack';
import type { Account } from '../../core/Accounts';
import { integer } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import type { Reward } from '../../core/rewards';
import type { Server } from '../../core/Server';

const SLOTS = new Map<number | undefined, keyof Account['equipment']>([
  [CollectType.Frame, 'frame'],
  [CollectType.Dice, 'dice'],
  [CollectType.Board, 'board'],
  [CollectType.Token, 'token'],
  [CollectType.Avatar, 'avatar'],
]);
/** Worn as an avatar, this stands for the account's own photo. */
const OWN_PHOTO = 0;

interface Edition {
  version: number;
  contents: string;
}

/** A fragment counts in the class of the item that it builds. */
const classOf = (propId: number) =>
  (Object.values(PROPS).find(({ subId }) => subId === propId) ?? rowOf(PROPS, propId))?.propType;

/** A player's collectibles: what is owned of each class, and what is worn. */
export function collection({ api, accounts, wallet }: Server) {
  /** By class: the list as it was last told, and its version. */
  const editionsOf = accounts.state('collectionEditions', () => ({}) as Record<number, Edition>);
  const slotOf = (propClass: number | undefined) => SLOTS.get(propClass) ?? refuse('There is no such collection.');

  function listOf(account: Account, propClass: number): HonorListData {
    const worn = account.equipment[slotOf(propClass)];
    const items = Object.entries(PROPS).filter(([, { propType }]) => propType === propClass);
    const userHonor = items
      .map(([id]) => ({ propId: Number(id), isWear: Number(id) === worn }))
      .filter(({ propId, isWear }) => isWear || wallet.owns(account, propId));
    const counts = items.map(([, { subId }]) => [subId, wallet.count(account, subId)]);
    const fragment = Object.fromEntries(counts.filter(([, count]) => count));
    return { version: versionOf(account, propClass, JSON.stringify([userHonor, fragment])), userHonor, fragment };
  }

  /** Rises with every change, whichever feature made it. */
  function versionOf(account: Account, propClass: number, contents: string): number {
    const editions = editionsOf(account);
    const last = editions[propClass];
    if (last?.contents === contents) return last.version;
    const version = (last?.version ?? 0) + 1;
    editions[propClass] = { version, contents };
    return version;
  }

  /** The client changes its copy as it goes, so a list that has come back to what it was is a new one too. */
  function outdate(account: Account, propClass = 0): void {
    const last = editionsOf(account)[propClass];
    if (last) last.contents = '';
  }

  const onCountChanged = (account: Account, { subId }: Reward) => subId && outdate(account, classOf(subId));
  wallet.granted.on(onCountChanged);
  wallet.spent.on(onCountChanged);

  api.route('/user/backpack/listHonor', { propClass: integer }, ({ account, body }) => listOf(account, body.propClass));

  api.route('/user/backpack/getProp', { propId: integer }, ({ account, body }) => ({
    propNum: wallet.count(account, body.propId),
  }));

  api.route('/user/backpack/equipHonor', { propId: integer }, ({ account, body: { propId } }) => {
    const propClass = propId === OWN_PHOTO ? CollectType.Avatar : rowOf(PROPS, propId)?.propType;
    const slot = slotOf(propClass);
    if (slot !== 'avatar' && !wallet.owns(account, propId)) refuse('You do not own this item yet.');
    account.equipment[slot] = propId;
    outdate(account, propClass);
    return null;
  });

  return { listOf };
}
