/*
 * Shows the Message tab over a scripted server and feeds it chat lines, then checks the rows'
 * texts, the notices sent and the unread counts. Each test starts with a new client and view. The
 * texts are read from the nodes, so a hidden unread dot shows up as a missing last part.
 */
import { beforeEach, expect, test } from 'vitest';
import { RichText } from '@/engine';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { ChatType } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { hearNotices } from '@/net/testing/spies';
import type { Scripted } from '@/startup/testing/scriptedClient';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { findNode, findRows, run, showView, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { AMIRA, arrive, between, line, OMAR, PRIYA } from '../chat.fixture';
import { ME, startChat } from '../testing/chatBench';
import { MessageListReflex } from './MessageListReflex';

let net: Scripted;
let view: MessageListReflex;

beforeEach(async () => {
  net = await startChat();
  // The reply has to be in place before the view opens, since opening it already asks for the
  // partners.
  net.http.reply('/friend/listByUserIds', {
    userInfos: [{ userId: OMAR, nickname: 'Omar', avatar: '', presetAvatar: 0, frameId: 0 }],
  });
  view = await showView(MessageListReflex);
  await run(0.2);
});

const rows = () => findRows('MessageListItem2');
const row = (name: string) => rows().find((one) => textOf(one).startsWith(name)) ?? expect.unreachable(name);
const listed = () => rows().map((one) => textsOf(one).join('|'));

test('follows the store, and a tap opens a conversation and reads it', async () => {
  expect(listed()).toEqual(['Official Account', 'Crush Message']);
  // 99 is the highest count shown as a number; the player's own line further down makes it 100,
  // which shows as "99+".
  arrive(
    ...Array.from({ length: 99 }, () => line(AMIRA, '<b>hi</b>\nthere', between(AMIRA))),
    line(OMAR, 'yo', between(OMAR)),
  );
  await run(0.2);
  // The two doors are cut off and the rest sorted, so the order of conversations is not tested.
  // The line break has become a space, while the tags stay visible as text.
  expect(listed().slice(2).sort()).toEqual(['Amira|<b>hi</b> there|99', 'Omar|yo|1']);
  // Nine wide letters and 99 emoji are too broad for the row, which forces it to try shorter cuts.
  arrive(
    line(ME, `${'W'.repeat(9)}${emojiTag(2).repeat(99)}`, { ...between(AMIRA), Receiver: { userId: `${AMIRA}` } }),
  );
  const last = findNode('messageRtx', row('Amira')).getOrAddComponent(RichText);
  expect([textOf(row('Amira')), last.node.w <= findNode('contentMask').w]).toEqual(['Amira WWWWWWWWW... 99+', true]);

  // Listening has to begin before the tap, or the notice would be missed.
  const notices = hearNotices();
  await tapOn(findNode('bg', row('Omar')));
  const params = { sender: { userId: OMAR }, receiver: { userId: ME }, chatType: ChatType.PrivateChat };
  expect(notices[0]).toEqual([Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, { pageId: 5, params }]);
  // Omar's single unread line is gone, and the 100 left are Amira's.
  expect([textOf(row('Omar')), PromptRed.Ins.RedChatMessage]).toEqual(['Omar yo', 100]);
});

test('the hosts’ row leads to their conversations, and only its button leads back', async () => {
  arrive(line(PRIYA, 'Good game', between(PRIYA, ChatType.CrushChat)));
  expect(listed()).toEqual(['Official Account', 'Crush Message|1']);
  // The first tap opens the hosts' list. The second lands on the same row in its closing form,
  // which ignores taps.
  for (const _twice of [1, 2]) await tapOn(findNode('bg', row('Crush Message')));
  expect(listed()).toEqual(['Crush Message', 'Priya|Good game|1']);
  await tapOn('backBtn');
  expect(listed()[0]).toBe('Official Account');
});

test('asks for its partners every five seconds, not without pause', async () => {
  await run(10.2);
  // One request on opening and two more at the five-second steps within 10.2 seconds.
  expect(net.http.sentTo('/friend/listByUserIds')).toHaveLength(3);
});

test('the older list’s row opens a host’s conversation without reading it', async () => {
  arrive(line(PRIYA, 'Good game', between(PRIYA, ChatType.CrushChat)));
  // The entries must be there before `numItems` is set, because rendering looks them up by index.
  view.olderEntries.push(...Apps.chatProxy.getCrushMessageListData());
  view.scrollView.active = true;
  await run(0.1);
  view.scrollView.getOrAddComponent(VirtualList).numItems = 1;
  await run(0.1);
  await tapOn('MessageListItem/Item/bg');
  // The row's dot is hidden by the tap, yet the stored count stays at 1.
  expect([textOf('MessageListItem'), PromptRed.Ins.RedChatCrushMessage]).toEqual(['Priya Good game', 1]);
});
