/*
 * Plays the banners through the real queue, host and chat store, and checks what is on screen as
 * time runs. Most tests announce lines from a partner, let the clock run and read the labels or
 * the list of open screens. The waits matter: a banner has three seconds, so each check falls well
 * inside or after that span. The last test leaves chat aside and drives the host with the server's
 * pop-ups.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { hitTest, RichText } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { type ChatMsg, ChatType } from '@/model/records/chatRecords';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import { AMIRA, arrive, between, choose, line, OMAR, tournamentInvitation } from '../chat.fixture';
import { ME, openRoom, startChat } from '../testing/chatBench';

beforeEach(async () => {
  await startChat();
});

/**
 * The line enters the store before the notice goes out, so the banner finds it already counted as
 * unread. As `more` is spread last, it can turn the line into an invitation and still leave it in
 * the sender's conversation.
 */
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
    'Amira\nNew messages: 1',
    `hi ${emojiTag(3)}`,
  ]);
  // The host fills the screen, yet a touch at its own position must hit nothing.
  expect(hitTest(findNode('PopupMsgNotify').worldPosition)).toBeNull();
  // The second waits a moment for the name of its sender, which does not come.
  await run(4);
  expect([textsOf('TxtLayout'), isVisible('AvatarView')]).toEqual([
    ['New messages: 1', '<b>a stranger writes a...'],
    false,
  ]);
  // Closing the banner early does not shorten the host's turn, so the third message still has to
  // wait for the countdown.
  await tapOn('closeBtn');
  expect([isVisible('PopupMsgChat'), openScreens()]).toEqual([false, ['PopupMsgNotify']]);
  // Amira's count is now 2, because her first line was shown but never opened.
  await run(3);
  expect(textsOf('TxtLayout')).toEqual(['Amira\nNew messages: 2', '[Game invitation]']);
  await run(3);
  expect(openScreens()).toEqual([]);
});

test('a player who writes on and on holds up no other pop-up: the lines that wait share a banner', async () => {
  // One banner for each line would take eighteen seconds. Here the second banner already shows the
  // last line with the full count, and after seven seconds nothing is left.
  for (const words of ['1', '2', '3', '4', '5', '6']) announce(AMIRA, words);
  await run(4);
  expect(textsOf('TxtLayout')).toEqual(['Amira\nNew messages: 6', '6']);
  await run(3);
  expect(openScreens()).toEqual([]);
});

test('what has been read needs no banner: neither the lines of a conversation in view, nor those that came before it', async () => {
  usePlainScreens(UIID.PlayerInfoNew);
  for (const words of ['hi', 'there']) announce(AMIRA, words);
  // By now the banner for the first line is up and the second line is waiting. Opening the room
  // marks both as read, so the waiting one gets no banner.
  await run(0.6);
  await openRoom(ChatType.PrivateChat, AMIRA);
  await run(3);
  announce(AMIRA, 'again');
  await run(0.6);
  expect(openScreens()).toEqual([]);

  // The profile covers the conversation, so the next line counts as unseen and is announced
  // although its room is still open underneath.
  await openScreen(UIID.PlayerInfoNew, { viewedUserId: AMIRA });
  announce(AMIRA, 'unseen');
  await run(0.6);
  expect([textOf('TxtLayout/nickTxt'), PromptRed.Ins.RedChatMessage]).toEqual(['Amira\nNew messages: 1', 1]);
  // With the profile gone the conversation is in view again, which clears the red dot without a
  // tap.
  veltro.gui.remove(UIID.PlayerInfoNew);
  await run(0.6);
  expect(PromptRed.Ins.RedChatMessage).toBe(0);
});

describe('“View”', () => {
  const { Hall, Schema, Setting, RoomView, ChatRoomPopUp, Ludo } = UIID;

  // The screens are requested in the order given, so the last one lies on top when the line is
  // announced. The 0.6 seconds outlast the half second of fading in.
  async function announceOver(...screens: UIID[]): Promise<void> {
    usePlainScreens(...screens);
    for (const id of screens) veltro.gui.request(id);
    announce(AMIRA, 'hi');
    await run(0.6);
  }

  test('turns the hall to the conversation, once, and closes what lies over it', async () => {
    await announceOver(Hall, Schema, Setting);
    const notices = hearNotices();
    // The second tap meets a disabled button, hence the single notice below.
    for (const _twice of [1, 2]) await tapOn('viewBtn');
    const params = { sender: { userId: AMIRA }, receiver: { userId: ME }, chatType: 0 };
    expect(notices).toMatchObject([[Notices.Hall.APP_HALL_FOOTING_CHANGE, { pageEnum: 'Friend', pageSub: 1, params }]]);
    expect(openScreens()).toEqual(['Hall', 'PopupMsgNotify']);
  });

  test('shows it above a seat, in place of another conversation', async () => {
    // Omar's conversation is open first, so the name checked at the end proves that the pop-up
    // changed partner.
    choose(ChatType.PrivateChat, OMAR);
    await openScreen(ChatRoomPopUp, { source: 2 });
    await announceOver(Hall, RoomView, Setting);
    await tapOn('viewBtn', 1);
    expect([openScreens().slice(0, 2), openScreens().at(-1)]).toEqual([['Hall', 'RoomView'], 'ChatRoomPopUp']);
    expect([textOf('chatRoomUser/layoutInfo'), isVisible('backBtn'), isVisible('battleBtn')]).toEqual([
      'Amira',
      false,
      false,
    ]);
    expect(PromptRed.Ins.RedChatMessage).toBe(0);
  });

  // Covers the check made while the banner is being filled; the handler repeats it at the tap.
  test('is not offered over a match', async () => {
    await announceOver(Ludo);
    expect([isVisible('PopupMsgChat'), isVisible('viewBtn')]).toEqual([true, false]);
  });
});

test('the host carries the server’s banners, and stays longer for one that is stacked on it', async () => {
  PopupSystem.Ins.open(UIID.PopupMsgNotify, {
    popupMode: PopupMode.Server,
    popupType: PopupType.FriendAdded,
    content: { toUserId: 8, nickname: 'Bo' },
  });
  // The second pop-up arrives at 2 seconds as a notice, so it joins the open host instead of
  // queueing, and restarts the countdown. The host should therefore end at about 5: it is still
  // there at 4.5 and gone at 5.5.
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
