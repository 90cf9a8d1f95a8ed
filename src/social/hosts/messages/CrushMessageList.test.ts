/*
 * Drives the list of host conversations through the real screens, with chat lines arriving from a
 * scripted server. It checks which conversations are listed, how reading one affects its count,
 * and how often the partners' details are requested.
 */
import { beforeEach, expect, test } from 'vitest';
import { ChatType } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import type { Scripted } from '@/startup/testing/scriptedClient';
import {
  findNode,
  findRows,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import { AMIRA, arrive, between, line, OMAR, PRIYA } from '../../chat/chat.fixture';
import { startChat } from '../../chat/testing/chatBench';

let net: Scripted;

beforeEach(async () => {
  net = await startChat();
  // No details come back for any partner, so the list still has something to ask for, on which the
  // five-second test relies.
  net.http.reply('/friend/listByUserIds', { userInfos: [] }).reply('/crush/queryAnchorList', {});
});

const fromHost = (hostId: number, words: string) => line(hostId, words, between(hostId, ChatType.CrushChat));
const rows = () => findRows('CrushMessageListItem');
/**
 * Joins a row's texts with bars: name, last line and, if there is one, the unread count.
 */
const listed = () => rows().map((row) => textsOf(row).join('|'));

test('lists the hosts’ conversations; reading one clears its count, and Back returns to the list', async () => {
  await openScreen(UIID.CrushSpouseView);
  await tapOn('messageBtn');
  expect(textOf('noMessage')).toBe('NO MESSAGES');
  // Omar's line is an ordinary chat and must stay out. Priya's shows that markup appears as plain
  // text and that a line break becomes a space.
  arrive(line(OMAR, 'Not a host', between(OMAR)), fromHost(PRIYA, '<size=90>hi</size>\nthere'));
  await run(0.2);
  expect([listed(), isVisible('noMessage')]).toEqual([['Priya|<size=90>hi</size> there|1'], false]);

  await tapOn(findNode('bg', rows()[0]), 0.5);
  // The conversation has taken the list's place, while the grid beneath stays open.
  expect([openScreens(), textOf(findNode('nickTxt', findNode('chatRoomCrusher')))]).toEqual([
    ['CrushSpouseView', 'ChatRoomPopUp'],
    'Priya',
  ]);
  expect(PromptRed.Ins.RedChatCrushMessage).toBe(0);
  await tapOn('panel/backBtn', 0.5);
  expect([openScreens().at(-1), listed()]).toEqual(['CrushMessageList', ['Priya|<size=90>hi</size> there']]);
});

test('asks for its partners every five seconds, not without pause', async () => {
  arrive(fromHost(AMIRA, 'Hello'));
  await openScreen(UIID.CrushMessageList);
  await run(10);
  // Ten seconds allow one request on opening and two more, at about 5 and 10.
  expect(net.http.sentTo('/friend/listByUserIds')).toHaveLength(3);
});
