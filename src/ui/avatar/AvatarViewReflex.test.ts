/*
 * Checks what an avatar shows and what a tap on it does, by mounting the widget in a fresh
 * interface for each case. Remote pictures are stood in for by a helper that counts requests and
 * can hold them back, so that late arrivals can be staged. Frames, the turn ring, the card and the
 * reported events are checked on the mounted nodes and on spies.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { Skeleton, type Sprite } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { ExtensionCtrl } from '../res/ExtensionCtrl';
import { usePlainScreens } from '../testing/plainScreens';
import { remotePictures } from '../testing/remotePictures';
import { isVisible, paramsOf, run, showView, startUi, tapOn } from '../testing/startUi';
import { type AvatarViewParams, AvatarViewReflex } from './AvatarViewReflex';

const DEFAULT = 'avatarTEST';
/**
 * Names a picture by the last part of its address, or, where that gives nothing, by the size its
 * node was given.
 */
const shown = ({ spriteFrame, node }: Sprite) =>
  spriteFrame && (spriteFrame.address.split('/').at(-1) || `remote ${node.w} x ${node.h}`);

beforeEach(() => startUi());

// A valid preset spares the request. 'abc' is no number, so it counts as no preset and the address
// is used. An address that doesn't start with http is not asked for at all.
it.each<[AvatarViewParams, string, number]>([
  [{ locally: '106002', avatar: 'http://pictures/a' }, '106002', 0],
  [{ locally: 'abc', avatar: 'http://pictures/b' }, 'remote 200 x 100', 1],
  [{ avatar: 'http://pictures/dead' }, DEFAULT, 1],
  [{ avatar: 'http://pictures/default/userAvatar.png' }, DEFAULT, 0],
  [{ avatar: 'file:///etc/passwd' }, DEFAULT, 0],
])('%o shows %s after %i requests', async (params, portrait, requests) => {
  const { probe } = remotePictures();
  const avatar = await showView(AvatarViewReflex, params);
  expect([shown(avatar.avatarSpr), probe.mock.calls.length]).toEqual([portrait, requests]);
});

it('never shows the face or the frame of the player before', async () => {
  const { release } = remotePictures();
  const avatar = await showView(AvatarViewReflex, { userId: 1, locally: 106001 });
  // The same user without a portrait keeps the one on show.
  await avatar.updateInfo({ userId: 1 });
  expect(shown(avatar.avatarSpr)).toBe('106001');
  // Not awaited, since this picture is held back until release(), by when player 3 has taken over.
  void avatar.updateInfo({ userId: 2, avatar: 'http://pictures/slow', frame: 102003 });
  void avatar.updateInfo({ userId: 3 });
  release();
  await run();
  expect([shown(avatar.avatarSpr), shown(avatar.frameSpr)]).toEqual([DEFAULT, 'icon-prop-102000']);
});

it('loops an animated frame in place of the still one, and can go without', async () => {
  const avatar = await showView(AvatarViewReflex, { frame: 102006 });
  expect([isVisible('frameSpr'), avatar.aniSp.getComponent(Skeleton)?.quads.length]).toEqual([
    false,
    expect.toSatisfy((count) => count > 0),
  ]);
  await avatar.updateInfo({ frame: -1 });
  expect([isVisible('frameSpr'), isVisible('aniSp')]).toEqual([false, false]);
});

it('wears the still picture of an animated frame that cannot be fetched', async () => {
  // Fails a single load, so the still picture has to step in.
  vi.spyOn(ExtensionCtrl, 'loadProp').mockResolvedValueOnce(null);
  const avatar = await showView(AvatarViewReflex, { frame: 102006 });
  expect([isVisible('frameSpr'), shown(avatar.frameSpr)]).toEqual([true, 'icon-prop-102006']);
});

it('drains its ring and keeps the number hidden', async () => {
  const avatar = await showView(AvatarViewReflex, {});
  avatar.showCD(true, false, 10, 1);
  // Updating changes the number but must not bring it into view.
  avatar.updateCD(3, 0.3);
  expect([isVisible('timeSpr'), avatar.timeSpr.fillRange, isVisible('timeTxt')]).toEqual([true, 0.3, false]);
});

it.each<[AvatarViewParams, number | undefined]>([
  [{ userId: '42', interactive: true }, 42],
  [{ userId: '', interactive: true }, undefined],
  [{ userId: 42 }, undefined],
])('a tap on %o opens the card of %s', async (params, viewedUserId) => {
  usePlainScreens(UIID.PlayerInfoNew);
  await tapOn(await showView(AvatarViewReflex, params));
  // toEqual passes over keys that are undefined, so the card's other two parameters needn't be
  // listed.
  expect(paramsOf(UIID.PlayerInfoNew)).toEqual(viewedUserId && { viewedUserId });
});

// The second event needs both the newcomer entrance and a running match.
it.each([
  [10000, true, ['avatar_click', 'newPlayer_avatar_click']],
  [10000, false, ['avatar_click']],
  [10001, true, ['avatar_click']],
])('a tap at entrance %i, in a match: %s, reports %o', async (entranceId, inMatch, events) => {
  usePlainScreens(UIID.PlayerInfoNew);
  ModelLocator.entranceId = String(entranceId);
  // Cleared so that calls from an earlier case don't count.
  const analytics = vi.spyOn(NativeUtils.General, 'analytics').mockClear();
  const match = vi
    .spyOn(Apps.facade, 'hasMediator')
    .mockImplementation((name) => inMatch && name === 'LudoViewMediator');
  onTestFinished(() => match.mockRestore());
  await tapOn(await showView(AvatarViewReflex, { userId: 42, interactive: true }));
  expect(analytics.mock.calls.map(([, event]) => event)).toEqual(events);
});
