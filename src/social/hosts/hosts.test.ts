/*
 * Runs the host commands and the crush proxy against a scripted server. Each test starts a new
 * client, scripts a reply or a refusal, sends a notification and lets pending work settle before
 * it looks at events, toasts, requests and the proxy's state. The last test runs its command
 * directly, without the facade.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { AudioClip } from '@/engine';
import { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { CrushMatchingSucNotifyCmd } from '@/hall/modes/RespMatchMsgNotifyCmd';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearEvents, pretendScreens } from '@/net/testing/spies';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { ResManager } from '@/ui/res/ResManager';
import { settle, toasts } from '@/ui/testing/startUi';
import { CrushMatchingState } from './CrushMatchingState';

const { Crush } = Notices;
let http: Scripted['http'];

beforeEach(async () => {
  ({ http } = await startScripted());
});

/**
 * The nickname defaults to the id, so the string from `cards` spells the order of the hosts, with
 * a dot for each filler card.
 */
const host = (userId: string, onlineStatus?: number, nickname = userId) => ({ userId, nickname, onlineStatus });
const cards = () =>
  Apps.crushProxy.CrusherVirtualList.map(({ data }) => data.crushAnchorListItem?.nickname ?? '.').join('');

/**
 * Without a list the server refuses the request. Page 1 goes through the opening command, and
 * further pages through the query command.
 */
async function load(pageNum: number, crushAnchorList?: ReturnType<typeof host>[]): Promise<void> {
  if (crushAnchorList) http.reply('/crush/queryAnchorList', { crushAnchorList });
  else http.refuse('/crush/queryAnchorList', 1, 'Busy');
  if (pageNum === 1) Apps.facade.sendNotification(Crush.APP_CRUSH_OPEN);
  else Apps.facade.sendNotification(Crush.APP_CRUSH_QUERYANCHORLIST, { pageNum, pageSize: 15 });
  // True straight after sending, because the command runs synchronously up to its first await. It
  // must be false again afterwards, on a refusal too.
  expect(veltro.gui.notify.waitOpened).toBe(true);
  await settle();
  expect(veltro.gui.notify.waitOpened).toBe(false);
}

test('pages merge without doubles, online hosts first, padded to a full grid', async () => {
  const hosts = Apps.crushProxy;
  const updates = hearEvents(GameEvent.CrushUpdateCrushAnchorInfo);
  await load(1, [host('a', 3), host('b', 1), host('c'), host('d', 7), host('e', 2)]);
  await load(2, [host('a', 1, 'A'), host('f', 1)]);
  await load(3, []);
  // b and f are online and come first, then e with 2, a with 3, and c and d. The second record of
  // a is ignored: it would have shown as A among the online hosts. The empty page 3 leaves the
  // page number at 2.
  expect([cards(), hosts.CurPageNum]).toEqual(['bfeacd.........', 2]);
  // Ten neighbouring positions use the ids 1 to 9, with a single one repeated.
  expect(
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]
      .map((at) => hosts.getRandomCrushAvatarId(at))
      .sort()
      .join(''),
  ).toBe('1123456789');

  // A refused reload resets the page number but keeps the six hosts and sends no fourth update.
  await load(1);
  expect([hosts.CrushAnchorList.length, hosts.CurPageNum, updates.length]).toEqual([6, 0, 3]);
  // An empty first page clears the stored hosts, while the cards already built stay.
  await load(1, []);
  expect([hosts.CrushAnchorList.length, cards()]).toEqual([0, 'bfeacd.........']);
});

test('a greeting is asked for at every play and downloaded once', async () => {
  const download = vi.spyOn(ResManager.Ins, 'remoteAudioClip').mockResolvedValue({} as AudioClip);
  http.reply('/crush/getCrushVoice', { voiceUrl: 'https://voices.example/5.mp3' });
  expect(await Apps.crushProxy.getCrushAnchorVoice(5)).toBe(await Apps.crushProxy.getCrushAnchorVoice(5));
  // The address is requested twice, but the clip is downloaded once. The counts prove this, since
  // the mock gives the same object at each call.
  expect([http.sentTo('/crush/getCrushVoice').length, download.mock.calls.length]).toEqual([2, 1]);
  http.reply('/crush/getCrushVoice', {});
  await expect(Apps.crushProxy.getCrushAnchorVoice(5)).rejects.toBe('Voice URL is empty');
});

test('an invitation and its cancel report each outcome', async () => {
  const states: string[] = [];
  const note = (_: string, state: CrushMatchingState) => void states.push(CrushMatchingState[state]);
  veltro.message.on(GameEvent.CrushUpdateReqMatchingState, note);
  onTestFinished(() => veltro.message.off(GameEvent.CrushUpdateReqMatchingState, note));
  const invite = () => Apps.facade.sendNotification(Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: '5' });
  const cancel = () => Apps.facade.sendNotification(Crush.APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL);

  // The steps build on one another: the equipment reply scripted in the second also serves the
  // third.
  for (const [script, act] of [
    [() => http.drop('/user/backpack/userEquip'), invite],
    [() => http.reply('/user/backpack/userEquip').refuse('/game/match', 1, 'She is busy'), invite],
    [() => http.reply('/game/match'), invite],
    [() => http.refuse('/game/cancelMatch', 1, 'Too late'), cancel],
    [() => http.reply('/game/cancelMatch'), cancel],
  ] as const) {
    script();
    act();
    await settle();
  }
  // Five steps give four states, because a refused cancel reports none and just shows its toast.
  expect(states).toEqual(['ReqNoFinish', 'ReqFail', 'ReqOk', 'MatchingCancel']);
  expect(toasts()).toEqual([expect.stringContaining('unstable'), 'She is busy', 'Too late']);
  const search = { userId: '7', gameId: '', gameType: 1, matchType: 5 };
  // Two searches for three invitations: the first failed at the equipment request and never
  // reached the match. The entrance is text here and a number in the cancel below.
  expect(http.sentTo('/game/match')).toEqual(Array(2).fill({ ...search, directAnchorId: 5, entranceId: '20003' }));
  expect(http.sentTo('/game/cancelMatch')[0]).toEqual({ ...search, entranceId: 20003 });
});

test('the unbound command for a found host match opens it over nothing else', () => {
  const { shown } = pretendScreens();
  // The host's page is open beforehand, so the result shows that it is closed when the match
  // opens.
  shown.add(UIID.CrushRoom);
  const match = { respCode: { errCode: 'SUCC' }, battleId: '17', gRoomId: '80', entranceId: '20003' } as const;
  new CrushMatchingSucNotifyCmd().execute(new Notification(Crush.APP_CRUSH_MATCHING_SUC_NOTIFY, match));
  expect([[...shown], ModelLocator.battleId]).toEqual([[UIID.Ludo], '17']);
});
