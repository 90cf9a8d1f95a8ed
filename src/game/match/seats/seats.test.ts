import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { input, Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { NativeUtils } from '@/platform/NativeUtils';
import { ResCtrl } from '@/ui/res/ResCtrl';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  paramsOf,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
} from '@/ui/testing/startUi';
import { theGame } from '../testing/matchScreen';
import { userAt } from '../testing/ScriptedMatch';
import { hearSounds, scriptedTable } from '../testing/scriptedTable';
import { transfersOf } from './SeatMoney';

afterEach(() => void vi.restoreAllMocks());

const OWN = { userId: userAt(0), sitNo: 0 };
const dieAt = (seat: number) => theGame().player.seatAt(seat).die;
const count = (heard: unknown[], sound: string) => heard.filter((other) => other === `audios/${sound}`).length;

describe('throwing', () => {
  it('rolls the foretold face at the tap, and only a re-throw rolls again', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    await match.say(MsgId.PredictThrowDiceNotify, { ...OWN, predictDiceNum: 4 });
    await match.status('THROW_DICE_START');
    tap(findNode('throwBtn'));
    expect([dieAt(0).isFinals, isVisible('throwBtn'), isVisible('spine-arrow')]).toEqual([false, false, false]);
    await run(0.7);
    await match.say(MsgId.ThrowDiceNotify, { ...OWN, diceNum: [4], leftReThrowDiceNum: 3, reThrowPrice: 20 });
    expect([dieAt(0).skeleton.animation, dieAt(0).listed]).toEqual(['04', [4]]);

    await match.status('RETHROW_DICE_START');
    expect(textOf('rethrowBtn')).toBe('20 3/8');
    for (const _impatient of [1, 2]) await tapOn('rethrowBtn');
    await match.say(MsgId.ThrowDiceNotify, { ...OWN, diceNum: [2], isReset: true });
    tap(findNode('rethrowBtn'));
    expect([isVisible('sp-resetting'), match.net.socket.sent(MsgId.ReThrowDice).length]).toEqual([true, 1]);
    await run(0.7);
    expect([dieAt(0).listed, isVisible('sp-resetting')]).toEqual([[2], false]);
    await tapOn('rethrowBtn');
    await match.say(MsgId.ReThrowDice, { respCode: { errCode: 'FAIL' } });
    await tapOn('rethrowBtn');
    await match.status('RETHROW_DICE_END');
    expect(isVisible('rethrowBtn')).toBe(false);
    expect([MsgId.ThrowDice, MsgId.ReThrowDice].map((id) => match.net.socket.sent(id).length)).toEqual([1, 3]);
  });

  it('begins with a tap as the turn does, while a paid re-throw takes none that was on its way', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    await match.status('THROW_DICE_START');
    await match.throws([6]);
    input.wary = true;
    onTestFinished(() => {
      input.wary = false;
    });
    await run(1);
    await match.status('THROW_DICE_START');
    tap(findNode('throwBtn'));
    await match.status('RETHROW_DICE_START');
    tap(findNode('rethrowBtn'));
    expect([MsgId.ThrowDice, MsgId.ReThrowDice].map((id) => match.net.socket.sent(id).length)).toEqual([1, 0]);
  });

  it('takes back a request to throw that was repeated as the tap was on its way', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    await match.say(MsgId.PredictThrowDiceNotify, { ...OWN, predictDiceNum: 4 });
    await match.status('THROW_DICE_START');
    await tapOn('throwBtn');
    await match.throws([4]);
    expect([isVisible('throwBtn'), isVisible('turnHint'), dieAt(0).listed]).toEqual([false, false, [4]]);
  });

  it('shows what the server throws on AUTO, whatever had been foretold', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    await match.say(MsgId.PredictThrowDiceNotify, { ...OWN, predictDiceNum: 4 });
    await match.status('THROW_DICE_START');
    await tapOn('throwBtn', 0.8);
    await match.say(MsgId.PlayerStatusNotify, { ...OWN, sysTrusted: true });
    await match.throws([2]);
    expect(dieAt(0).listed).toEqual([2]);
  });

  it('takes a tap, and lists the throw, though the die has no art', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    dieAt(0).skeleton.skeletonData = null;
    await match.say(MsgId.PredictThrowDiceNotify, { ...OWN, predictDiceNum: 4 });
    await match.status('THROW_DICE_START');
    await tapOn('throwBtn');
    expect([match.net.socket.sent(MsgId.ThrowDice).length, dieAt(0).listed]).toEqual([1, [4]]);
  });

  it('rolls the basic die, beside the basic pieces, while the skins are on their way', async () => {
    const equipment = { 0: { diceEquip: 103004, chessEquip: 105003 } };
    const match = await scriptedTable({ entranceId: 10006, equipment }, () => {
      for (const load of ['getDiceSpineAsync', 'getPieceSpineAsync'] as const) {
        vi.spyOn(ResCtrl.Ins, load).mockReturnValue(new Promise(() => {}));
      }
    });
    await match.say(MsgId.ThrowDiceNotify, { ...OWN, diceNum: [2] });
    const worn = [dieAt(0).skeleton, findNode('PieceItem_101/skinMc').getComponent(Skeleton)];
    expect([dieAt(0).isFinals, ...worn.map((skeleton) => skeleton?.skeletonData?.address)]).toEqual([
      false,
      expect.stringContaining('dice-103000'),
      expect.stringContaining('piece-105000'),
    ]);
  });

  it('cheers the player’s first two sixes, mourns the third, and ignores a rival’s', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    const sounds = hearSounds();
    const vibrate = vi.spyOn(NativeUtils.General, 'mobileVibrator');
    for (const dice of [[6], [6, 6], [6, 6, 6]]) await match.throws(dice);
    await match.throws([6], 2);
    const names = ['game/game_dice_6', 'game/game_dice_666', 'begin_self', 'begin_other'];
    expect(names.map((name) => count(sounds(), name))).toEqual([2, 1, 1, 1]);
    expect(vibrate.mock.calls).toEqual([[500]]);
    expect([dieAt(0).listed, dieAt(2).listed]).toEqual([[], [6]]);
    expect(findNodes('TurnGlow').map(({ parent }) => parent?.name)).toEqual(['seatPlayer_2']);
  });

  it('keeps a Lucky Six glowing until its throw', async () => {
    const match = await scriptedTable({ entranceId: 12001 });
    await match.status('CHOSSE_CHESS_END');
    theGame().player.throwing.triggerRoundEvent({ eventId: 1001, sitNo: 0 });
    await match.throws([2], 2);
    await match.status('THROW_DICE_START');
    expect(isVisible('seatPlayer_0/node-touzi/dice-glow')).toBe(true);
    await match.status('THROW_DICE_END');
    expect([isVisible('dice-glow'), isVisible('timeSpr')]).toEqual([false, false]);
  });

  it('is not for a spectator', async () => {
    const match = await scriptedTable({ entranceId: 10006, room: { isPlayer: false } });
    await match.status('THROW_DICE_START');
    await match.say(MsgId.PlayerStatusNotify, { ...OWN, sysTrusted: true });
    expect([isVisible('throwBtn'), isVisible('trustTip')]).toEqual([false, false]);
  });
});

describe('the countdown', () => {
  it('shows whole seconds from its first frame', async () => {
    const { net } = await scriptedTable({ entranceId: 10006 });
    net.socket.push(MsgId.PlayerRoundStatusNotify, { ...OWN, playerRoundStatus: 'THROW_DICE_START' });
    await runUntil(() => isVisible('timeTxt'));
    expect(textOf('timeTxt')).toBe('8');
  });

  it.each([
    { status: 'THROW_DICE_START', sitNo: 0, seconds: 8.5, ticks: 5 },
    { status: 'CHOSSE_CHESS_START', sitNo: 2, seconds: 8.5, ticks: 0 },
    { status: 'RETHROW_DICE_START', sitNo: 0, seconds: 2.5, ticks: 0 },
  ] as const)(
    'of $status at seat $sitNo runs $seconds s with $ticks ticks',
    async ({ status, sitNo, seconds, ticks }) => {
      const match = await scriptedTable({ entranceId: 10006 });
      const sounds = hearSounds();
      await match.status(status, sitNo);
      await run(seconds - 1);
      expect(textOf(findNode('timeTxt', findNode(`seatPlayer_${sitNo}`)))).toBe('1');
      await run(1.1);
      expect(isVisible('timeSpr')).toBe(false);
      expect(count(sounds(), 'game/game_count_down')).toBe(ticks);
    },
  );
});

describe('a seat', () => {
  it('shows AUTO only for the player, until the server lets go', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    await match.say(MsgId.PlayerStatusNotify, { userId: userAt(2), sitNo: 2, sysTrusted: true, rank: 1 });
    expect([isVisible('sp-trust'), textOf('seatPlayer_2/lab-rank')]).toEqual([false, '1']);
    await tapOn('foldBtn', 0.5);
    await match.say(MsgId.PlayerStatusNotify, { ...OWN, sysTrusted: true });
    expect(isVisible('trustBtn')).toBe(false);
    await tapOn('warnBtn', 0.5);
    await tapOn('trustBtn');
    await tapOn('markBtn');
    await tapOn('chatEmojiBtn');
    await match.say(MsgId.PlayerStatusNotify, { ...OWN, sysTrusted: true });
    expect(isVisible('markBtn')).toBe(false);
    expect([isVisible('Old/background'), isVisible('trustTip')]).toEqual([false, true]);
    expect(match.net.socket.sent(MsgId.CancelTrust)).toHaveLength(1);
    await pressBack();
    expect(isVisible('markBtn')).toBe(true);
    await match.say(MsgId.PlayerStatusNotify, { ...OWN, sysTrusted: false });
    expect(isVisible('trustTip')).toBe(false);
  });

  it('takes up a turn where a reload left it', async () => {
    const held = { diceNum: [6, 3], sysTrusted: true, leftReThrowDiceNum: 2, reThrowPrice: 13 };
    const match = await scriptedTable({ entranceId: 10006, players: { 0: held } });
    expect([dieAt(0).listed, dieAt(0).skeleton.animation, isVisible('trustTip')]).toEqual([[6, 3], '03', true]);
    await match.status('RETHROW_DICE_START');
    expect(textOf('rethrowBtn')).toBe('13 2/8');
  });

  it('shows what its player wears', async () => {
    const equipment = { 2: { avatarEquip: 106009, frameEquip: 102003, diceEquip: 103004 } };
    await scriptedTable({ entranceId: 10006, equipment });
    const pictures = findNode('seatPlayer_2/ava_2').getComponentsInChildren(Sprite);
    const shown = pictures.map(({ spriteFrame }) => spriteFrame?.address).join();
    expect([shown, dieAt(2).skeleton.skeletonData?.address]).toEqual([
      expect.stringMatching(/106009.*102003/),
      expect.stringContaining('dice-103004'),
    ]);
  });

  it('keeps its portrait through a reconnection', async () => {
    const match = await scriptedTable({ entranceId: 10006 });
    const { avatar } = theGame().player.seatAt(2);
    await match.enter();
    expect(theGame().player.seatAt(2).avatar === avatar && avatar?.isValid).toBe(true);
  });

  it.each([
    ['<color=red>boo</color>', '<color=red>b…'],
    ['محمد عبدالله', 'محمد عبدالله'],
  ])('shows the name %s as plain text, with room for twelve letters', async (nickName, shown) => {
    await scriptedTable({ entranceId: 10006, players: { 2: { nickName } } });
    expect(textOf('seatPlayer_2/lab-nickname')).toBe(shown);
  });

  it('counts a tournament’s rounds on AUTO', async () => {
    const match = await scriptedTable({ entranceId: 70001, players: { 2: { trustedRounds: 1 } } });
    const lit = () => findNodes('Lit', findNode('seatPlayer_2')).length;
    expect(lit()).toBe(1);
    for (const trustedRounds of [3, 0])
      await match.say(MsgId.TourRoomTrustedRoundsNotify, { userId: userAt(2), trustedRounds });
    expect(lit()).toBe(3);
  });
});

describe('Gold Rush', () => {
  const effectsAt = (seat: number) => findNodes(`seatPlayer_${seat}/Effects/EffectCompound`).length;
  const pay = (spenderSitNo: number, earnerSitNo: number, earnNum: number) => ({ spenderSitNo, earnerSitNo, earnNum });

  it('tells one earner from one spender', () => {
    expect(transfersOf([pay(1, 0, 100), pay(2, 0, 0), pay(3, 0, 50)])).toEqual([
      {
        earner: 0,
        total: 150,
        spenders: [
          [1, -100],
          [3, -50],
        ],
      },
    ]);
    expect(transfersOf([pay(1, 0, 50), pay(1, 2, 70)])).toEqual([
      { earner: 0, total: 50, spenders: [[1, -120]] },
      { earner: 2, total: 70, spenders: [[1, -120]] },
    ]);
  });

  it('flies the coins, shows the figures, and raises the seat’s rate', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    const sounds = hearSounds();
    await match.status('THROW_DICE_START', 2);
    await match.say(MsgId.ExtraEarnNotify, { item: [pay(0, 2, 100), pay(1, 2, 100)] });
    await match.say(MsgId.MultiplierNotify, { items: [{ sitNo: 2, tempMultiplier: 2 }] });
    await run(2);
    expect(count(sounds(), 'coin')).toBe(22);
    expect([0, 1, 2].map((seat) => textOf(`seatPlayer_${seat}/LudoRateItem`))).toEqual(['-100', '-100', '+200']);
    expect(findNodes('CompoundTempRate1Txt').map(textOf)).toEqual(['x2']);
  });

  it('shows the rate of a turn that was under way as the player came back', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    await match.say(MsgId.MultiplierNotify, { items: [{ sitNo: 2, tempMultiplier: 4 }] });
    await match.status('THROW_DICE_START', 2);
    expect(textOf('seatPlayer_2/CompoundFlame')).toBe('x4');
    await match.status('THROW_DICE_START', 0);
    expect(textOf('seatPlayer_0/CompoundFlame')).toBe('x1');
  });

  it('shows no rate in another mode', async () => {
    const match = await scriptedTable({ entranceId: 11001 });
    for (const tempMultiplier of [2, 4])
      await match.say(MsgId.MultiplierNotify, { items: [{ sitNo: 2, tempMultiplier }] });
    expect(findNodes('CompoundTempRate1Txt')).toEqual([]);
  });

  it('can tell the player for two seconds what a six wins', async () => {
    await scriptedTable({ entranceId: 61001 });
    void theGame().player.money.showEarnCoinTip();
    const shown = () => findNodes('seatPlayer_0/LudoExtraEarnTip').map(textOf);
    await run(2.4);
    expect(shown()).toEqual([]);
    await run(0.3);
    expect(shown()).toEqual(['Snatch the others’ gold with a six!']);
    await run(2);
    expect(shown()).toEqual([]);
  });

  it('burns one flame from a streak of three', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    const flames: number[] = [];
    for (const coinStreak of [3, 5, 2]) {
      await match.say(MsgId.InGameCapitalNotify, { items: [{ sitNo: 1, coinCache: 105_299, coinStreak }] });
      flames.push(effectsAt(1));
    }
    expect([flames, textOf('seatPlayer_1/Compound')]).toEqual([[1, 1, 0], '105.2K']);
  });

  it('asks nobody who is ruined to wait for another, and takes the offer of gold back when its time is over', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    await match.say(MsgId.InGameCapitalNotify, { items: [{ sitNo: 0, coinCache: -5 }] });
    expect(textOf('seatPlayer_0/Compound')).toBe('0');
    await match.standings({ 0: { bankruptcy: true }, 1: { bankruptcy: true } });
    expect(openScreens()).toEqual(['Ludo', 'LudoBankruptChargeDialog']);
    await match.standings({ 0: { bankruptcy: true, eliminated: true }, 1: { bankruptcy: true } });
    expect(openScreens()).toEqual(['Ludo']);
  });

  it('greets a player who is back in the game', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    await match.say(MsgId.InGameCapitalNotify, { items: [{ sitNo: 1, coinCache: 500, resurgence: true }] });
    expect(effectsAt(1)).toBe(1);
  });

  it('keeps the player waiting for a bankrupt rival, whatever the order of the seats', async () => {
    const match = await scriptedTable({ entranceId: 61001, seat: 3, pieces: { 101: [0, 4] } });
    await match.standings({ 0: { bankruptcy: true } });
    expect(openScreens()).toEqual(['Ludo', 'LudoBankruptWaitDialog']);
    await match.standings({ 0: { bankruptcy: true, eliminated: true } });
    await run(1.6);
    expect(openScreens()).toEqual(['Ludo']);
    expect([effectsAt(1), isVisible('PieceItem_101'), isVisible('PieceItem_102')]).toEqual([1, false, false]);
  });

  it.each([
    [61000, UIID.AlmsGoldRushPopup, { receiveTimes: 2, totalReceiveTimes: 3 }],
    [61001, UIID.LudoBankruptChargeDialog, { bets: 100, configId: 61001 }],
  ])('offers a bankrupt player at %i a way back', async (entranceId, dialog, params) => {
    const match = await scriptedTable({ entranceId }, ({ net }) =>
      net.http.reply('/userCapital/queryGrAlmsRecTimes', { receiveTimes: 2, totalReceiveTimes: 3 }),
    );
    await match.standings({ 0: { bankruptcy: true } });
    expect([paramsOf(dialog), effectsAt(0)]).toEqual([params, 1]);
    await match.standings();
    expect([veltro.gui.has(UIID.LudoBankruptChargeDialog), effectsAt(0)]).toEqual([false, 0]);
  });

  it("leaves the day's number of reliefs to the pop-up when the server does not give it", async () => {
    const match = await scriptedTable({ entranceId: 61000 }, ({ net }) =>
      net.http.reply('/userCapital/queryGrAlmsRecTimes', { receiveTimes: 2 }),
    );
    await match.standings({ 0: { bankruptcy: true } });
    expect(paramsOf(UIID.AlmsGoldRushPopup)).toEqual({ receiveTimes: 2 });
  });
});
