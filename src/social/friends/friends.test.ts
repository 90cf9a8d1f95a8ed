/*
 * Checks two things against a scripted client: how recommended friends are fetched, queued and
 * handed out in batches, and when an incoming invitation opens a dialog. Replies are set per path
 * on `http`, so a test decides what the server answers and can hold an answer back. The client is
 * started anew before each test, so queues and toasts do not carry over.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { BuddyVO } from '@/model/records/BuddyVO';
import { UIID } from '@/model/UIID';
import { pretendScreens } from '@/net/testing/spies';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { settle, toasts } from '@/ui/testing/startUi';
import type { InviteeVO } from './InviteeVO';
import { VeltroManager } from './VeltroManager';

let http: Scripted['http'];

beforeEach(async () => {
  ({ http } = await startScripted());
});

describe('recommendations', () => {
  const PATH = '/friend/recommend';
  const looks = { nickname: '', avatar: '', presetAvatar: 0, frameId: 0, onlineStatus: 1 };
  const users = (count: number) => Array.from({ length: count }, (_, index) => ({ userId: index + 1, ...looks }));
  // Shortens a batch to its first and last id, so ten users from 1 read as "1-10". An empty batch
  // gives "undefined-undefined".
  const span = (batch: InviteeVO[]) => `${batch[0]?.data.userId}-${batch.at(-1)?.data.userId}`;

  test('come in tens, keep their marks, and are fetched ahead as the queue runs dry', async () => {
    const friends = Apps.friendsProxy;
    http.reply(PATH, users(25));
    const first = await friends.recommends();
    // A repeated call returns the very same array, so asking again does not use up the queue.
    // Moving on takes `updateRecommends`.
    expect(await friends.recommends()).toBe(first);
    expect([span(first), span(await friends.updateRecommends())]).toEqual(['1-10', '11-20']);

    // The hold must be in place before the next draw. Of 25 users 20 are gone, so this draw takes
    // the last five and sends the request for more.
    const ahead = http.hold(PATH);
    expect(span(await friends.updateRecommends())).toBe('21-25');
    expect(ahead).toHaveLength(1);
    // Asked for while that request is still out.
    const next = friends.updateRecommends();
    // Answering the held request releases the waiting call, which gets the first ten of the twelve
    // new users.
    ahead[0]?.(users(12));
    expect(span(await next)).toBe('1-10');
  });

  test('an empty reply keeps the batch only when forced, and nothing is fetched ahead', async () => {
    const friends = Apps.friendsProxy;
    http.reply(PATH, users(12));
    await friends.moreFriend(true);
    // Twelve users make a batch of ten and one of two. The second comes from the queue, so the
    // count of requests stays at one.
    expect(span(await friends.moreFriend())).toBe('11-12');
    expect(http.sentTo(PATH)).toHaveLength(1);
    http.reply(PATH, []);
    // Forced, an empty reply leaves the last batch standing. Unforced, the same reply gives an
    // empty list.
    expect(span(await friends.moreFriend(true))).toBe('11-12');
    expect(await friends.moreFriend()).toEqual([]);
  });

  test('fail silently, unlike free gold', async () => {
    http.refuse(PATH, 1, 'Busy').refuse('/friend/sendFreeCoin', 1, 'Tomorrow');
    await expect(Apps.friendsProxy.recommends()).rejects.toBeDefined();
    await expect(Apps.friendsProxy.sendFreeCoin('8')).rejects.toBe('Tomorrow');
    // Toasts are compared after things settle, so a late one for "Busy" would be caught too.
    await settle();
    expect(toasts()).toEqual(['Tomorrow']);
  });
});

const { FRIEND_ASK, GAME_ASK } = FriendInviteType;

// With Ludo shown, a game ask from 9, who is not seated, is dropped. Changing one thing at a time
// lets it through: no Ludo screen, a sender who has a seat, or a friend request.
test.each([
  { where: [], type: GAME_ASK, from: '9', fate: 'opened' },
  { where: [UIID.Ludo], type: GAME_ASK, from: '9', fate: 'dropped' },
  { where: [UIID.Ludo], type: GAME_ASK, from: '8', fate: 'opened' },
  { where: [UIID.Ludo], type: FRIEND_ASK, from: '9', fate: 'opened' },
])('invitation $type from $from over $where is $fate', ({ where, type, from, fate }) => {
  const { shown, opened } = pretendScreens();
  for (const id of where) shown.add(id);
  // Player 8 is the one seated player in every case, including the one where no screen is shown.
  ModelLocator.seatInfoList = [
    { userId: '8', nickName: '', sitNo: 0, avatar: '', curGift: '', imStatus: 0, equip: {} },
  ];
  const card = new BuddyVO({ inviterUserId: from }, type);
  VeltroManager.Ins.invitingMsg(card);
  expect(opened).toEqual(fate === 'opened' ? [[UIID.InvitingMessageDialog, card, { unasked: true }]] : []);
});
