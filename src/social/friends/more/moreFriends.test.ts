/*
 * Plays the recommended players and the id field through the real screens, against a server that
 * the test controls. The tab is entered through the hall's social page, the dialog by its own
 * screen id. Time passes only as far as the tests run it, so marks, refusals and countdowns are
 * read at exact moments. Rows are compared by their texts, which tells one batch from another.
 */
import { describe, expect, it } from 'vitest';
import { EditBox } from '@/engine';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { MORE_FRIENDS } from '@/ui/hall/wayfinding';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { robot } from '../friends.fixture';
import { enterSocialPage, partOfRow, readRows, rowsOf } from '../page/socialPage.fixture';

const typed = () => findNode('idIpt').getComponent(EditBox)?.string;
/**
 * Undefined when no row has the part, hence the `expect.unreachable()` where a tap needs it.
 */
const inFirstRow = (row: string, part: string) => findNodes(part, rowsOf(row)[0])[0];

describe('the tab', () => {
  const enter = () => enterSocialPage({ pageSub: MORE_FRIENDS });

  it('marks a player at once, takes the mark back on a refusal, and shows the new friend’s banner', async () => {
    const { controls } = await enter();
    const add = () => tapOn(inFirstRow('MoreFriendItem', 'addBtn') ?? expect.unreachable());
    // The refusal takes 500 ms and comes once. The mark can thus be seen while the answer is still
    // on its way, and the second tap further down goes through.
    controls.failPath('/friend/addFriend', { code: 409, message: 'No', delayMs: 500, times: 1 });
    await add();
    expect([isVisible('okBtn'), toasts()]).toEqual([true, []]);
    await run(0.5);
    expect([isVisible('okBtn'), toasts()]).toEqual([false, ['No']]);
    await add();
    expect([isVisible('okBtn'), toasts().at(-1)]).toEqual([true, 'Friend request sent']);

    // Time for the asked player to accept, after which the banner with their nickname is up.
    await run(3.5);
    const [friend] = await Apps.friendsProxy.recommends();
    expect(textOf('FriendAddSuc')).toBe(`${friend?.data.nickname} You are now friends View`);
    await tapOn('viewBtn');
    expect(openScreens()).toContain('PlayerInfoNew');
    expect(controls.requests('/user/profile/getUserInfoCard')[0]?.body).toMatchObject({
      viewedUserId: Number(friend?.data.userId),
    });
  });

  it('tells of a request that was accepted here, and offers that player no more', async () => {
    const { controls, userId } = await enter();
    const [first] = await Apps.friendsProxy.recommends();
    const nickname = first?.data.nickname ?? '';
    // Here the recommended player asks, and the user sends no request. The mark on the row must
    // therefore come from the new friendship, not from an invitation.
    controls.askFriendship(String(first?.data.userId), userId);
    await run(0.6);
    await tapOn('acceptBtn', 0.2);
    expect([toasts(), isVisible('okBtn')]).toEqual([['You are now friends'], true]);
    expect(partOfRow('MoreFriendItem', nickname, 'okBtn').activeInHierarchy).toBe(true);
  });

  it('brings another batch only after its countdown', async () => {
    await enter();
    const first = readRows('MoreFriendItem');
    await tapOn('anotherBtn');
    // A tap during the countdown shows the seconds that are left and changes no row. The 4 seconds
    // that follow outlast the 3 shown.
    expect([textOf('anotherBtn'), readRows('MoreFriendItem')]).toEqual(['Other players[3]', first]);
    await run(4);
    expect(textOf('anotherBtn')).toBe('Other players');
    await tapOn('anotherBtn');
    // Not one row of the old batch may return in the new one.
    expect(readRows('MoreFriendItem').filter((row) => first.includes(row))).toEqual([]);
  });

  it('may ask again at once after a failed fetch', async () => {
    const before = { code: 500, times: 1 };
    await enterSocialPage({
      pageSub: MORE_FRIENDS,
      before: ({ controls }) => controls.failPath('/friend/recommend', before),
    });
    // The failure is silent: no toast, no rows and nothing left waiting. It must not start the
    // countdown either, or the next tap would bring nothing.
    expect([isVisible('MoreFriend/wait'), isVisible('MoreFriendItem'), toasts()]).toEqual([false, false, []]);
    await tapOn('anotherBtn');
    expect(isVisible('MoreFriendItem')).toBe(true);
  });

  it('sends an id as it was typed, and keeps one that is refused', async () => {
    const { userId } = await enter();
    const NOBODY = 'There is no such player.';
    // The third entry is what the field holds afterwards. Left out, it defaults to the id itself,
    // as for a refused one; the explicit empty string of the last case is kept, because a default
    // replaces only undefined.
    const cases: [id: string, toast: string, left?: string][] = [
      ['', 'Wrong player ID'],
      ['abc', NOBODY],
      [` ${robot(1)}`, NOBODY],
      ['1'.repeat(30), NOBODY],
      [userId, 'You cannot add yourself.'],
      [robot(1), 'Friend request sent', ''],
    ];
    for (const [id, toast, left = id] of cases) {
      typeInto('idIpt', id);
      await tapOn('sendBtn');
      expect([toasts().at(-1), typed()]).toEqual([toast, left]);
    }
  });
});

// Batch, marks and countdown must outlive the dialog's nodes, which a closing takes away. The
// label goes on from 9 to 8 across the closing instead of starting afresh, and the tap after
// reopening sends no further fetch.
it('the dialog keeps its batch with the marks, and its lock, over a closing', async () => {
  const { controls } = await startSignedIn();
  await openScreen(UIID.DialogFriendMore);
  await tapOn('anotherBtn');
  expect(textOf('anotherBtn')).toBe('wait (9)');
  await tapOn(inFirstRow('FriendMoreItem', 'inviteBtn') ?? expect.unreachable());
  // Read after the invitation, so that the batch to compare with already carries its mark.
  const [batch, fetches] = [readRows('FriendMoreItem'), controls.requests('/friend/recommend').length];
  await tapOn('closeBtn', 0.3);

  await openScreen(UIID.DialogFriendMore);
  await tapOn('anotherBtn');
  expect([textOf('anotherBtn'), readRows('FriendMoreItem')]).toEqual(['wait (8)', batch]);
  expect([findNodes('invitedTog').length, controls.requests('/friend/recommend').length]).toEqual([1, fetches]);
  await run(9);
  expect(textOf('anotherBtn')).toBe('Other players');
});
