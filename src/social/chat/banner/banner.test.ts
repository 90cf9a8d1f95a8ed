import { beforeEach, expect, test } from 'vitest';
import { hitTest, RichText } from '@/engine';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { type ChatMsg, ChatType } from '@/model/records/chatRecords';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { findNode, findNodes, isVisible, openScreens, run, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { AMIRA, arrive, between, line, OMAR, tournamentInvitation } from '../chat.fixture';
import { ME, openRoom, startChat } from '../testing/chatBench';

beforeEach(async () => {
  await startChat();
});

function announce(sender: number, words: string, more: Partial<ChatMsg> = {}): void {
  const message = line(sender, words, { ...between(sender), ...more });
  arrive(message);
  Apps.facade.sendNotification(Notices.Chat.APP_CHAT_NOTIFY, message);
}

test('banners come one after another for three seconds each, and block no tap beside them', async () => {
  announce(AMIRA, `hi ${emojiTag(3)}`);
  await run(1);
  announce(OMAR, '<b>a stranger writes at some length</b>');
  announce(AMIRA, '', tournamentInvitation('77'));
  expect([textOf('nickTxt'), findNode('messageRtx').getComponent(RichText)?.string]).toEqual([
    'Amira\n1 new messages',
    `hi ${emojiTag(3)}`,
  ]);
  expect(hitTest(findNode('PopupMsgNotify').worldPosition)).toBeNull();
  // The second waits a moment for the name of its sender, which does not come.
  await run(4);
  expect([textsOf('TxtLayout'), isVisible('AvatarView')]).toEqual([
    ['1 new messages', '<b>a stranger writes a...'],
    false,
  ]);
  await tapOn('closeBtn');
  expect([isVisible('PopupMsgChat'), openScreens()]).toEqual([false, ['PopupMsgNotify']]);
  await run(3);
  expect(textsOf('TxtLayout')).toEqual(['Amira\n2 new messages', '[Game invitation]']);
  await run(3);
  expect(openScreens()).toEqual([]);
});

test('a message that is read as it comes is not counted', async () => {
  await openRoom(ChatType.PrivateChat, AMIRA);
  announce(AMIRA, 'hi');
  await run(0.6);
  expect(textOf('TxtLayout/nickTxt')).toBe('Amira');
});

test('“View” turns the hall to the conversation, once', async () => {
  announce(AMIRA, 'hi');
  await run(0.6);
  const notices = hearNotices();
  for (const _twice of [1, 2]) await tapOn('viewBtn');
  const params = { sender: { userId: AMIRA }, receiver: { userId: ME }, chatType: 0 };
  expect(notices).toMatchObject([[Notices.Hall.APP_HALL_FOOTING_CHANGE, { pageEnum: 'Friend', pageSub: 1, params }]]);
});

test('the host carries the server’s banners, and stays longer for one that is stacked on it', async () => {
  PopupSystem.Ins.open(UIID.PopupMsgNotify, {
    popupMode: PopupMode.Server,
    popupType: PopupType.FriendAdded,
    content: { toUserId: 8, nickname: 'Bo' },
  });
  await run(2);
  expect(textOf('container')).toContain('Bo');
  const content = { taskName: 'Win twice', currentValue: 1, targetValue: 2 };
  Apps.facade.sendNotification(Notices.Home.APP_HOME_POPUPMSGNOTIFY, {
    popupMode: PopupMode.Server,
    popupType: PopupType.TaskProgress,
    content,
  });
  await run(0.5);
  expect(findNodes('container')[0]?.children).toHaveLength(2);
  await run(2);
  expect(textOf('container')).toContain('Win twice');
  await run(1);
  expect(openScreens()).toEqual([]);
});
