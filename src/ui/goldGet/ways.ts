import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType, GoodsType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { CapitalRedPoints } from '@/net/api/hall';
import { openSignIn } from '../hall/dailyRewards';
import { FRIENDS_LIST, showFriendsPage, showShopPage, showTables } from '../hall/wayfinding';

/** What the guide is about. The numbers are its parameter. */
export enum Earning {
  Gold = 0,
  Diamond = 1,
  Chest = 2,
}

/** One way to earn something. */
export interface Way {
  type: Earning;
  /** A language key. */
  name: string;
  /** The name of its picture. */
  icon: string;
  /** Its key in the server's red-point answer. */
  pointName: string;
  /** Also listed during a match. */
  isShowGame: boolean;
  /** The server can switch a way off, and tells whether something waits there. */
  isShowTurn: boolean;
  redShow: boolean;
  turnTo(): unknown;
}

function toSignIn(): Promise<void> {
  veltro.gui.remove(UIID.RankMatchChest);
  return openSignIn();
}

function way(type: Earning, name: string, icon: string, turnTo: () => unknown, more: Partial<Way> = {}): Way {
  return { type, name, icon, turnTo, pointName: '', isShowGame: false, isShowTurn: true, redShow: false, ...more };
}

function currencyWays(type: Earning, goods: GoodsType, redShow: boolean): Way[] {
  const inMatchToo = { redShow, isShowGame: true };
  return [
    way(type, 'translate_136', 'account', () => veltro.gui.open(UIID.Setting, false), {
      pointName: 'facebookItem',
      redShow: true,
    }),
    way(type, 'translate_137', 'shop', () => showShopPage(goods), { pointName: 'rechargeItem', ...inMatchToo }),
    way(type, 'translate_138', 'box', () => veltro.gui.open(UIID.WatchAdView), { pointName: 'adItem', ...inMatchToo }),
    way(type, 'translate_139', 'vip', () => veltro.gui.open(UIID.BuyVIP), { pointName: 'vipItem', ...inMatchToo }),
    way(type, 'translate_141', 'task', () => veltro.gui.open(UIID.TaskView), { pointName: 'dailyTaskItem', redShow }),
    way(type, 'translate_142', 'online', () => veltro.gui.open(UIID.OnLineReward), {
      pointName: 'realtimeTaskItem',
      redShow,
    }),
  ];
}

/** These records last for the whole run, so what the server said of a way holds until it says otherwise. */
export const WAYS: Record<Earning, readonly Way[]> = {
  [Earning.Gold]: [
    ...currencyWays(Earning.Gold, GoodsType.Gold, true),
    way(Earning.Gold, 'translate_144', 'friends', () => showFriendsPage({ pageSub: FRIENDS_LIST }), {
      pointName: 'friendItem',
      redShow: true,
    }),
  ],
  [Earning.Diamond]: currencyWays(Earning.Diamond, GoodsType.Diamond, false),
  [Earning.Chest]: [
    way(Earning.Chest, 'translate_347', 'blitz', () => showTables(GameMatchingType.Ordinary, GameMatchingMode.QUICK)),
    way(Earning.Chest, 'translate_349', 'daily', toSignIn),
  ],
};

export function applyRedPoints(ways: readonly Way[], points: CapitalRedPoints = {}): void {
  for (const each of ways) {
    const point = each.pointName ? points[each.pointName] : undefined;
    if (!point) continue;
    each.redShow = point.remain === true;
    each.isShowTurn = !point.hideGuide;
  }
}

/** The ways on offer, those with something waiting first. */
export function listed(ways: readonly Way[], inMatch: boolean): Way[] {
  const offered = ways.filter(({ isShowTurn, isShowGame }) => isShowTurn && (isShowGame || !inMatch));
  return offered.sort((a, b) => Number(b.redShow) - Number(a.redShow));
}
