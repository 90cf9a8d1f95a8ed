/*
 * Exercises the shared model layer: balances and relief, the connection banner, the stored
 * hot-update version, the hub's start, guide status callbacks and the battle pass dot. Each test
 * starts from a reset model, a fresh interface, an unconnected scripted network and a wallet of
 * its own. Screens are replaced by a recorder, so most expectations compare the list of what was
 * opened.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Command } from '@/framework/mvc/Command';
import { netChannel } from '@/net/netChannel';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { pretendScreens } from '@/net/testing/spies';
import { startUi, step, toasts } from '@/ui/testing/startUi';
import { Apps } from './Apps';
import { GameStatus, Money } from './EnumLocator';
import { ApplicationFacade } from './hub/ApplicationFacade';
import { GameStatusProxy } from './hub/GameStatusProxy';
import { AppModel, ModelLocator } from './ModelLocator';
import { Monetary } from './Monetary';
import { RedDotVMData } from './redDots/RedDotVMData';
import { UIID } from './UIID';

let screens: ReturnType<typeof pretendScreens>;
let wallet: Monetary;

beforeEach(async () => {
  // Overwrites the fields in place, because other modules hold this very object and would not see
  // a replacement.
  Object.assign(ModelLocator, new AppModel());
  await startUi();
  scriptedNet({ connected: false });
  screens = pretendScreens();
  // Assigning runs the setters, so the formatted strings are filled too. 499 is one below the
  // relief threshold.
  wallet = Object.assign(new Monetary(), { coin: 499, diamond: 5 });
});

describe('Monetary', () => {
  // Tabs 2 and 3 are `GoodsType.Gold` and `GoodsType.Diamond`, not the `Money` numbers. A missing
  // amount becomes NaN, and `499 < NaN` is false, so it counts as affordable.
  test.each([
    [499, Money.Gold, true, true, []],
    ['500', Money.Gold, true, false, [[UIID.ShopQuick, 2]]],
    [500, Money.Gold, false, false, []],
    [6, Money.Diamond, true, false, [[UIID.ShopQuick, 3]]],
    [undefined, Money.Gold, true, true, []],
  ])('spending %s of currency %i (shop: %s)', (amount, kind, openShop, affordable, opened) => {
    expect([wallet.consumptionVerification(amount, kind, openShop), screens.opened]).toEqual([affordable, opened]);
  });

  test.each([
    [499, 1, 1, [[UIID.AlmsPopUp]]],
    [499, 0, 1, [[UIID.ShopQuick, 2]]],
    [499, 0, 0, []],
    [500, 1, 1, []],
  ])('relief with %i gold, %i claims and %i packs', (coin, almsCoinTimes, starterPackTimes, opened) => {
    wallet.coin = coin;
    Apps.httpProxy.activity = { alms: { almsCoin: 1000, almsCoinTimes, starterPackTimes } };
    wallet.checkAlmsVerification();
    // The check on the line before must open nothing, since `enableAlmsVerification` is still
    // false; otherwise the list would hold a second entry.
    expect([wallet.almsVerification(), screens.opened]).toEqual([opened.length > 0, opened]);
  });

  test('what is not a number is not a balance', () => {
    for (const coin of ['abc', Number.NaN, undefined]) Object.assign(wallet, { coin });
    expect(wallet.money).toMatchObject({ num_coin: 499, str_coin: '499' });
  });

  test('double experience ends by its latest time', () => {
    wallet.doubleExp = 3;
    step(2);
    wallet.doubleExp = 10;
    // By now 11.5 seconds have passed since the first write. Its 3-second timer would have set 0
    // long ago had the second write not cleared it. The value stays 10 because it does not count
    // down.
    step(9.5);
    expect(wallet.doubleExp).toBe(10);
    step(1);
    expect(wallet.doubleExp).toBe(0);
  });
});

test('a lost connection shows the banner and gates play; only its return is toasted', () => {
  ModelLocator.setIsConnectedServer(true);
  expect([toasts(), netChannel.checkGameConnected()]).toEqual([[], true]);
  ModelLocator.setIsConnectedServer(false);
  // The repeat finds the banner already up and opens no second one, so the list below has one
  // banner, then the dialog from `checkGameConnected`.
  ModelLocator.setIsConnectedServer(false);
  expect(netChannel.checkGameConnected()).toBe(false);
  expect(screens.opened).toMatchObject([[UIID.NetInvalidTips], [UIID.GeneralDialog, { okWord: 'Retry' }]]);
  ModelLocator.setIsConnectedServer(true);
  expect([toasts(), screens.shown.has(UIID.NetInvalidTips)]).toEqual([['Reconnected successfully'], false]);
});

test('the hot-update version outlives the run', () => {
  expect(ModelLocator.getHotupdateVersion()).toBe('1.0.0');
  ModelLocator.setHotupdateVersion('1.0.10');
  // A new model has an empty version field, so the answer has to come from storage.
  expect(new AppModel().getHotupdateVersion()).toBe('1.0.10');
});

test('the hub starts once', () => {
  const execute = vi.fn();
  class Startup extends Command {
    execute = execute;
  }
  const facade = new ApplicationFacade();
  facade.startup(Startup);
  facade.startup(Startup);
  // The command was removed after the first run, so even a direct notification no longer reaches
  // it.
  facade.sendNotification(ApplicationFacade.STARTUP);
  expect(execute).toHaveBeenCalledOnce();
});

test("a status's callbacks run on each real switch to it; one added meanwhile waits for the next", () => {
  const status = new GameStatusProxy();
  const late = vi.fn();
  status.addStatusEvent(GameStatus.Gaming, () => status.addStatusEvent(GameStatus.Gaming, late));
  // The first switch changes nothing, as `Gaming` is the initial status. The last one runs the
  // adder, which registers `late` too late for that same round.
  for (const next of [GameStatus.Gaming, GameStatus.Guiding, GameStatus.Gaming]) status.SwitchGameStatus(next);
  expect(late).not.toHaveBeenCalled();
  for (const next of [GameStatus.Guiding, GameStatus.Gaming]) status.SwitchGameStatus(next);
  expect(late).toHaveBeenCalledOnce();
});

test('the battle pass has its dot while a reward of either track can be claimed', () => {
  // Only the list with a status 2 gives 1. The empty list comes last, so a dot left over from the
  // one before would show.
  const dots = [[1], [1, 2], []].map((statuses) => {
    RedDotVMData.Ins.PassesRed = { battlePassRewardLists: statuses.map((status) => ({ status })) };
    return RedDotVMData.Ins.PassesRed.haveRewards;
  });
  expect(dots).toEqual([0, 1, 0]);
});
