/*
 * Runs scripted matches to check gifts and voice at the seats. Apart from the curve test, the
 * cases build a table, feed it server messages or a tap, let time pass where something animates,
 * and then inspect nodes or calls to the platform bridge. Node paths count client seats while
 * messages count server seats, so a player at server seat 2 is at client seat 0 and sees server
 * seat 0 at client seat 2.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameMatchingType, VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { General } from '@/platform/bridge/General';
import { controlPointOf } from '@/social/friends/gifts/flightPath';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { findNode, isVisible, paramsOf, run, tapOn } from '@/ui/testing/startUi';
import { userAt } from '../testing/ScriptedMatch';
import { scriptedTable } from '../testing/scriptedTable';

const [BLITZ, RANKED, GOLD_RUSH, TOURNAMENT] = [10001, 50001, 61001, 70001];
const [NO_GIFT, ROSE] = ['100000', '100001'];

const giftAt = (seat: number) => findNode(`seatPlayer_${seat}/gift-btn/gift-icon`).getComponent(Sprite)?.spriteFrame;

/** The player sits at server seat 2, and sends a rose across the table. */
async function sendRose(catalogued: { id: string; aniType: number }): Promise<void> {
  const match = await scriptedTable({ entranceId: BLITZ, seat: 2 });
  // The catalogue must be in place before the notice arrives, and the spread supplies the id and
  // animation type that the case is about.
  match.net.http.reply('/gift/listGiftConfig', {
    giftConfigs: [{ giftName: 'Rose', giftWorth: 1, worthType: 1, ...catalogued }],
  });
  await match.say(MsgId.SendGiftNotify, { senderSitNo: 2, receiverSitNo: 0, giftId: ROSE });
  await run(1);
}

// The voice cases spy on the shared General object, and a spy left behind would carry its calls
// into the next case.
afterEach(() => vi.restoreAllMocks());

describe('gifts', () => {
  it.each([
    [0, 'seatPlayer_2', 0],
    [1, 'seatPlayer_2', -720],
    [3, 'effectMc', -720],
  ])('of type %i burst at %s, and only then change the icon', async (aniType, place, angle) => {
    await sendRose({ id: ROSE, aniType });
    const { x, y } = findNode(place).worldPosition;
    expect(findNode('giftMc').worldPosition).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
    // One second in, the gift is at its place but the receiver's icon is still the one for no
    // gift. An angle of -720 is two full turns.
    expect([findNode('skeMc').angle, giftAt(2)]).toEqual([angle, ResCtrl.Ins.getGiftIcon(NO_GIFT)]);
    await run(1.2);
    expect([isVisible('giftMc'), giftAt(2)?.address]).toEqual([false, expect.stringContaining(ROSE)]);
  });

  it.each([
    { id: 'another', aniType: 0 },
    { id: ROSE, aniType: 4 },
  ])('do not fly when the catalogue holds only %o', async (catalogued) => {
    await sendRose(catalogued);
    expect([isVisible('giftMc'), giftAt(2)?.address]).toEqual([false, expect.stringContaining(NO_GIFT)]);
  });

  it('curve round the corner between two seats, or toward the middle when these are in line', () => {
    // The corner takes the x of the start and the y of the end.
    expect(controlPointOf({ x: -300, y: -450 }, { x: 300, y: 450 })).toEqual({ x: -300, y: 450 });
    // Both points share y 450, so such a corner would lie on the line between them and the path
    // would not curve.
    expect(controlPointOf({ x: -300, y: 450 }, { x: 300, y: 450 })).toEqual({ x: 100, y: 150 });
  });

  // The last column is the sign of the menu's vertical offset, and the arrow's direction has the
  // opposite sign.
  it.each([
    [0, 2, 1],
    [2, 0, -1],
  ])('are chosen for client seat %i in a menu that opens toward the middle', async (clientSeat, sitNo, up) => {
    await scriptedTable({ entranceId: BLITZ, seat: 2 });
    await tapOn(`seatPlayer_${clientSeat}/gift-btn`);
    expect(paramsOf(UIID.GiftPopUp)).toMatchObject({
      gameInfo: { mine: 2, seat: sitNo },
      targetInfo: { userId: userAt(sitNo) },
      offset: { x: 0, y: 30 * up },
      dir: { x: 0, y: -up },
    });
  });
});

describe('voice', () => {
  it.each([RANKED, TOURNAMENT])(
    "at %i shows the others' state, follows the channel, and leaves it with the match",
    async (entranceId) => {
      // This spy has to exist before the table does, since voice starts up while the match is
      // being set up.
      const startup = vi.spyOn(General, 'voiceStartup');
      const match = await scriptedTable({ entranceId });
      expect(startup.mock.calls).toEqual([[{ imAppId: 'app', userId: Number(userAt(0)) }]]);
      const [join, leave, microphone] = (['joinRoom', 'leaveRoom', 'changeMicrophone'] as const).map((call) =>
        vi.spyOn(General, call),
      );
      const mark = () => ['voice-btn', 'voice-tog/On', 'voice-tog/Off'].map((part) => isVisible(part));
      expect(mark()).toEqual([true, false, false]);
      // hasUseIm decides whether the player joins or leaves the channel, while imStatus sets the
      // lamp of the seat that is named.
      await match.say(MsgId.PlayerImStatusNotify, { sitNo: 2, imStatus: VoiceStatus.OPEN, hasUseIm: true });
      expect([mark(), join?.mock.calls]).toEqual([[true, true, false], [[{ imToken: 'token', imChannel: 'channel' }]]]);
      await match.say(MsgId.PlayerImStatusNotify, { sitNo: 2, imStatus: VoiceStatus.CLOSE, hasUseIm: false });
      expect([mark(), leave?.mock.calls.length]).toEqual([[true, false, true], 1]);
      await match.say(MsgId.PlayerImStatusNotify, { sitNo: 0, imStatus: VoiceStatus.OPEN, hasUseIm: true });
      // As the search for the next match does, and a sign-out, before this one has gone.
      ModelLocator.gameType = GameMatchingType.Ordinary;
      // SeatSocial noted at the start that the match had voice, so it still leaves the channel
      // although the model now names another game type.
      veltro.gui.remove(UIID.Ludo);
      expect([microphone?.mock.calls, leave?.mock.calls.length]).toEqual([[[true], [false]], 2]);
    },
  );

  it('has no place in Gold Rush, and neither have gifts', async () => {
    const match = await scriptedTable({ entranceId: GOLD_RUSH });
    await match.say(MsgId.PlayerImStatusNotify, { sitNo: 2, imStatus: VoiceStatus.OPEN });
    expect(['voice-btn', 'gift-btn', 'voiceTipBtn'].map((part) => isVisible(part))).toEqual([false, false, true]);
  });
});
