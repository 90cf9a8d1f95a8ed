/*
 * Carries a chest from its grant to its opening. A grant puts it on the player's shelf, the unlock
 * route gives it a due time, finished matches raise its count, and an advertisement or diamonds
 * cut short what is left. Status, seconds and price are not stored: `shown` works them out from
 * `dueAt`, `gamesPlayed` and the clock, and the routes base their checks and charges on it. A
 * player has at most one started chest, and it counts as started until it is opened and leaves the
 * shelf.
 */
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ChestStatus, OpenMethod, type UserChest } from '@/net/api/ranked';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../../core/Accounts';
import { integer, optional } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import { chest as chestOfGrade, diamonds } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { MINUTE, SECOND, secondsLeft } from '../../core/time';
import { matches } from '../../match/matches';
import { AdClass, claims } from '../claims';
import { redPoints } from '../hall/redPoints';
import { drawContents, GRADES, kindOf } from './chestKinds';

interface Chest {
  userChestId: number;
  chestId: number;
  gamesPlayed: number;
  availableWatchAdTimes: number;
  /** When its wait is over. A locked chest has none. */
  dueAt?: number;
}

const DIAMONDS_PER_GRADE = 5;
const ADS_PER_CHEST = 3;
const AD_SAVES_MS = 15 * MINUTE;
const BLITZ_WINS_PER_CHEST = 3;
const NAMED = { userChestId: integer };

const isStarted = (chest: Chest) => chest.dueAt !== undefined;

/** Keeps every chest that a player is granted, until a wait and some matches, or diamonds, have opened it. */
export function chests(server: Server) {
  const { api, accounts, wallet, chance, now } = server;
  const { marks, acknowledged, changed } = server.use(redPoints);
  const shelfOf = accounts.state('chests', () => ({ chests: [] as Chest[] }));
  const tallyOf = accounts.state('chestTally', () => ({ unseen: 0, blitzWins: 0 }));
  // One counter serves all players, so no two of them hold chests with the same id.
  const ids = server.store.section('chests', { last: 100_000 });

  const isVip = (account: Account) => wallet.vipTypeOf(account) > 0;

  /** The price follows the larger share that is left, so it never rises. A VIP waits for nothing. */
  function shown(account: Account, chest: Chest): UserChest {
    // `dueAt` stays behind: the client gets the seconds that remain, not the server's time.
    const { dueAt, ...fields } = chest;
    const { grade, unlockSecs, unlockGames } = kindOf(chest.chestId);
    const seconds = dueAt === undefined ? unlockSecs : secondsLeft(dueAt - now());
    // A grade 2 chest needs 3600 seconds and 2 matches. With 900 seconds left and one match
    // played, the shares are 0.25 and 0.5, so the price is 5 × 2 × 0.5 = 5 diamonds.
    const left = Math.max(seconds / unlockSecs, 1 - chest.gamesPlayed / unlockGames);
    const progress = left > 0 && !isVip(account) ? ChestStatus.Unlocking : ChestStatus.Ready;
    return {
      ...fields,
      status: isStarted(chest) ? progress : ChestStatus.Locked,
      remainSecs: String(seconds),
      lockDiamonds: Math.ceil(DIAMONDS_PER_GRADE * grade * left),
    };
  }

  // Looks through the asker's own shelf alone, so another player's id is refused just like an
  // unknown or absent one.
  const ownChest = (account: Account, id: number | undefined) =>
    shelfOf(account).chests.find(({ userChestId }) => userChestId === id) ?? refuse('You do not have this chest.');

  function startedChest(account: Account, id: number | undefined): Chest {
    const chest = ownChest(account, id);
    return isStarted(chest) ? chest : refuse('Unlock this chest first.');
  }

  wallet.granted.on((account, { rewardType, subId: chestId, reward }) => {
    if (rewardType !== RewardType.Chest || !GRADES.includes(chestId) || account.robot) return;
    const fresh = { chestId, gamesPlayed: 0, availableWatchAdTimes: ADS_PER_CHEST };
    // `reward` is the number of chests. Each gets its own copy of the fields, or their matches
    // would be counted together.
    for (let count = 0; count < reward; count++) shelfOf(account).chests.push({ userChestId: ++ids.last, ...fresh });
    tallyOf(account).unseen += reward;
    changed(account);
  });

  marks.set('chestRedPoint', (account) => tallyOf(account).unseen);
  acknowledged.on((account, module) => {
    if (module === 'chest') tallyOf(account).unseen = 0;
  });

  server.use(matches).ended.on(({ entrance }, outcomes) => {
    const isPublicBlitz =
      entrance.gameType === GameMatchingType.Ordinary && entrance.gameMode === GameMatchingMode.QUICK;
    for (const { seat, won } of outcomes.filter(({ seat }) => !seat.gaveUp && !seat.account.robot)) {
      const chest = shelfOf(seat.account).chests.find(isStarted);
      // Stops at the number needed, so matches beyond it do not show as more than the chest asks
      // for.
      if (chest) chest.gamesPlayed = Math.min(chest.gamesPlayed + 1, kindOf(chest.chestId).unlockGames);
      // The tally moves only on a won public blitz, because the conditions before it are checked
      // first. It is not reset: wins 3, 6, 9 and so on each bring a chest.
      if (won && isPublicBlitz && ++tallyOf(seat.account).blitzWins % BLITZ_WINS_PER_CHEST === 0)
        wallet.grant(seat.account, chestOfGrade(1));
    }
  });

  api.route('/chest/listChestConfig', {}, () => GRADES.map(kindOf));

  api.route('/chest/listUserChests', {}, ({ account }) => {
    // The started chest comes first. The sort is stable, so the others keep the order of their
    // grant.
    const all = shelfOf(account).chests.toSorted((a, b) => Number(isStarted(b)) - Number(isStarted(a)));
    return GRADES.map((grade) => all.filter(({ chestId }) => chestId === grade).map((chest) => shown(account, chest)));
  });

  api.route('/chest/unlockChest', NAMED, ({ account, body }) => {
    const chest = ownChest(account, body.userChestId);
    // A chest that is ready but unopened still has its `dueAt`, so it too blocks the next unlock.
    if (shelfOf(account).chests.some(isStarted)) refuse('Only one chest can be unlocked at a time.');
    chest.dueAt = now() + kindOf(chest.chestId).unlockSecs * SECOND;
    return shown(account, chest);
  });

  api.route('/chest/forceFinishTask', NAMED, ({ account, body }) => {
    const chest = startedChest(account, body.userChestId);
    // The price has to be read before the chest is changed, as it would be 0 afterwards. A chest
    // that is already ready costs nothing, so a repeated call does not charge twice.
    const { status, lockDiamonds } = shown(account, chest);
    if (status === ChestStatus.Unlocking) wallet.spend(account, diamonds(lockDiamonds));
    Object.assign(chest, { dueAt: now(), gamesPlayed: kindOf(chest.chestId).unlockGames });
    return true;
  });

  server.use(claims).ads.set(AdClass.RankedChest, (account, { userChestId }) => {
    const chest = startedChest(account, userChestId);
    const { dueAt = 0, availableWatchAdTimes } = chest;
    if (availableWatchAdTimes <= 0 || dueAt <= now()) refuse('This chest cannot be sped up any further.');
    // On a grade 2 chest just started, 3600 seconds become 2700. The matches it still needs stay
    // the same.
    Object.assign(chest, { dueAt: dueAt - AD_SAVES_MS, availableWatchAdTimes: availableWatchAdTimes - 1 });
    return { userChest: shown(account, chest) };
  });

  api.route('/chest/openChest', { ...NAMED, openMethod: optional(integer) }, ({ account, body }) => {
    const chest = ownChest(account, body.userChestId);
    // A VIP who names this method may open a chest that was never started. With another method,
    // even a VIP's chest must have been started to count as ready.
    const atOnce = body.openMethod === OpenMethod.Vip && isVip(account);
    if (!atOnce && shown(account, chest).status !== ChestStatus.Ready) refuse('This chest is not ready yet.');
    const shelf = shelfOf(account);
    // Taken off the shelf before the grant, so the same id cannot be opened again.
    shelf.chests = shelf.chests.filter((other) => other !== chest);
    return wallet.grant(account, ...drawContents(chest.chestId, chance));
  });

  /** Brings the end of the running unlock nearer. */
  function hasten(account: Account, seconds: number): void {
    for (const chest of shelfOf(account).chests) if (chest.dueAt !== undefined) chest.dueAt -= seconds * SECOND;
  }

  return { hasten };
}
