/*
 * Applies what the server reports about balances, props, purchases, levels and bankruptcy help to
 * the client's models, then tells the rest of the client by notices. The exported handlers are
 * called with the body of a message through the tables in `routes.ts`. A model is written before
 * its notice goes out, so a listener that reads the model finds the new value. The ports are
 * called with `?.`, so a handler still does the rest of its work when one is absent.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { progressOf } from '@/model/records/modelRecords';
import { ProductType } from '@/model/tables/rows';
import { UIID } from '@/model/UIID';
import { parseRecord } from '@/model/wire/json';
import {
  type CapitalChangeNotifyResp,
  CommonNotifyEvent,
  type EventCommonNotifyResp,
  type LevelUpgradeNotifyResp,
  type PropChangeNotifyResp,
  type RewardReceivedMsgNotifyResp,
} from '@/model/wire/ludo';
import { RewardType } from '../api/common';
import type { PackGroup, PackGroups } from '../api/shop';
import { TOURNAMENT_TICKET } from '../api/tournament';
import { askQuietly } from '../http/ask';
import { netPorts } from '../netPorts';
import { notify } from './notify';

const { Collect, Game, Hall, Home, Passes, Room, Shop } = Notices;

/**
 * Reaching one of these is reported to analytics, level 3 as `server_level_up_3`.
 */
const REPORTED_LEVELS = [3, 5];
/** From this level on, a level's reward can be days of membership. */
const FIRST_VIP_LEVEL = 5;

/** A field that is carried is applied, zero included; an absent one keeps its value. */
export function onCapitalChange(message: CapitalChangeNotifyResp): void {
  const { user } = ModelLocator;
  Monetary.Ins.push({ coin: message.currentCoin, diamond: message.currentDiamond });
  Monetary.Ins.doubleExp = message.doubleExpLeftSeconds;
  user.level = message.currentLevel ?? user.level;
  user.experience = message.currentExp ?? user.experience;
  user.nextExp = message.nextLevelExp ?? user.nextExp;
  user.extraInfo.doubleExpLeftSeconds = message.doubleExpLeftSeconds ?? user.extraInfo.doubleExpLeftSeconds;
  // Worked out from the user as just updated, so it has to stay below those assignments.
  user.progressExp = progressOf(user);
  notify(Game.APP_GAME_RECAPITAL_NOTIFY_RESP, message);
}

/**
 * `propNum` is the new total, not a difference: with 5 owned and a message of 3, the entry says 3
 * afterwards. A message without a number means 0.
 */
export function onPropChange(message: PropChangeNotifyResp): void {
  const { propId = 0, propNum = 0 } = message;
  const { props } = Apps.httpProxy;
  const owned = props?.[propId];
  // A known prop is changed in place, so whoever holds the entry sees the new count. An unknown
  // one gets the message itself as its entry, and without loaded props nothing is stored.
  if (owned) owned.propNum = propNum;
  else if (props) props[propId] = message;
  // The ticket's count is kept a second time here, and follows even when no props are loaded.
  if (propId === TOURNAMENT_TICKET) Monetary.Ins.raceOpenTicket = propNum;
  notify(Collect.APP_Collect_PropChangeNotify, message);
}

/** A purchase or a grant has been credited. */
export async function onRewardReceived(message: RewardReceivedMsgNotifyResp): Promise<void> {
  // Started first but awaited last: membership is already granted when the rewards appear, while a
  // request for the packs on sale does not hold them up.
  const offersUpdated = updateOffers(message);
  netPorts.showRewards?.(message.rewards ?? []);
  if (veltro.gui.has(UIID.WaitPaymentResult)) veltro.gui.remove(UIID.WaitPaymentResult);
  await offersUpdated;
  // What is on sale depends on what has been bought, and the collection on what has been given.
  void netPorts.account?.catchUp.run();
}

async function updateOffers({ productType, skin }: RewardReceivedMsgNotifyResp): Promise<void> {
  switch (productType) {
    case ProductType.Vip:
      if (skin !== 1) return;
      becomeVip();
      notify(Room.APP_ROOM_BUY_VIP_CALLBACK, { data: true });
      return veltro.message.dispatchEvent(GameEvent.GotVIP);
    case ProductType.Gold:
      ModelLocator.shopFreeTime = 0;
      notify(Shop.APP_UPDATE_SHOP_FREETIP);
      return notify(Hall.APP_HALL_SHOP_FREETIP);
    case ProductType.BattlePass:
      // The notice waits for the new packs and still goes out, with undefined, when there are
      // none.
      return notify(Passes.APP_Passes_BUYSUC, await packsOnSale('battlePassPacks'));
    case ProductType.LevelPack:
      return notify(Home.APP_HOME_SHOPGIFTGRADEBUYSUC, await packsOnSale('levelSpecPacks'));
    case ProductType.RankPack:
      // Not awaited, so a failed query ends as a warning and does not hold back the notice.
      Apps.httpProxy.activityQueryForce().catch(console.warn);
      return notify(Home.APP_HOME_SHOPGIFTDANBUYSUC, await packsOnSale('rankSpecPacks'));
  }
}

/** Nothing when no pack of the kind is left, or the server does not say. */
async function packsOnSale(kind: keyof PackGroups): Promise<PackGroup | undefined> {
  // For 'levelSpecPacks' the flags are false, true, false. A failed request becomes undefined and
  // ends like an empty group.
  const groups = await Apps.httpProxy
    .listSpecialPacksV2(kind === 'battlePassPacks', kind === 'levelSpecPacks', kind === 'rankSpecPacks', askQuietly)
    .catch(() => undefined);
  const group = groups?.[kind];
  return group?.specProducts?.length ? group : undefined;
}

export function onLevelUp(message: LevelUpgradeNotifyResp): void {
  const { oldLevel, currentLevel = 0, rewards, unlockLevel, unlockRewards } = message;
  // It may have brought an item that the open screens show as locked.
  void netPorts.account?.catchUp.run();
  if (REPORTED_LEVELS.includes(currentLevel)) netPorts.phone?.analytics(`server_level_up_${currentLevel}`);
  // An empty list passes this test and still opens the window; only an absent one does not.
  if (!rewards) return;
  netPorts.popups?.open(UIID.LevelReward, {
    isLevelUpgrade: true,
    oldLevel,
    currentLevel,
    rewards,
    unlockLevel,
    unlockRewards,
  });
  // A level left out counts as 0 and stops here too.
  if (currentLevel < FIRST_VIP_LEVEL) return;
  for (const { rewardType } of rewards) {
    if (rewardType !== RewardType.VipDays) continue;
    netPorts.popups?.open(UIID.LevelUpVIPDialog);
    becomeVip();
  }
}

/** The membership's record may not have been asked for on this device. */
function becomeVip(): void {
  ModelLocator.user.extraInfo.vipType = 1;
  notify(Home.APP_HOME_VIPBUYSUC);
}

/** Some servers leave zeros out. */
export function onCommonEvent({ event = 0, extra }: EventCommonNotifyResp): void {
  if (event === CommonNotifyEvent.ONLINE_REALTIME_AVAILABLE) notify(Home.APP_HOME_ONLINEREWARDREADY);
  if (event !== CommonNotifyEvent.USER_BANKRUPTCY_BENEFITS) return;
  // Without `extra` the stored time stays and the notice still goes out; with an unreadable one
  // nothing is sent. A start that is no number becomes 0.
  if (extra) {
    const offer = parseRecord(extra);
    if (!offer) {
      console.error('The bankruptcy offer is not a JSON record');
      return;
    }
    // Milliseconds, despite its name.
    ModelLocator.shopFreeTime = Number(offer.bankruptcyBenefitsStartSec) || 0;
  }
  notify(Home.APP_HOME_UPDATESHOPFREE);
}
