/*
 * Removes a friend through the card and checks the three places that must follow: the card's own
 * button, the cached list and the rows underneath.
 */
import { expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { findNode, isVisible, tapOn, textOf } from '@/ui/testing/startUi';
import { robot } from '../friends.fixture';
import { enterSocialPage, partOfRow, readRows, SETTLE_SECONDS } from '../page/socialPage.fixture';

it('a friend’s card opens from the list, and a removal there empties the list beneath it', async () => {
  await enterSocialPage({ before: ({ controls, userId }) => controls.makeFriends(userId, robot(2)) });
  // Omar is the name of robot(2), which the id on the opened card confirms.
  await tapOn(partOfRow('FriendListItem', 'Omar', 'AvatarView'), SETTLE_SECONDS);
  expect(textOf(findNode('idTxt', findNode('PlayerInfo')))).toBe(`ID:${robot(2)}`);
  await tapOn('deleteFriendBtn', SETTLE_SECONDS);
  expect([isVisible('deleteFriendBtn'), Apps.httpProxy.friends?.friends]).toEqual([false, []]);
  expect(readRows('FriendListItem')).toEqual(['Number of friends: 0/30']);
});
